import type { RenderGroup } from 'pixi.js'

/** True when something under this group looks different than in the last picture. */
export function hasChanged(group: RenderGroup): boolean {
  if (group.structureDidChange || group.childrenRenderablesToUpdate.index > 0) return true
  for (const depth in group.childrenToUpdate) if (group.childrenToUpdate[depth]!.index > 0) return true
  return group.renderGroupChildren.some(hasChanged)
}
