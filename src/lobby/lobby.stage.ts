import { Windows } from '#core/windows/Windows'
import { Node } from '#engine/node'

const open = (id: string) => () => {
  Windows.show(id)
  return new Node()
}

export const scenes = { top: open('top'), rules: open('rules') }
