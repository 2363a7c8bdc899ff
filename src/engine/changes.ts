import type { RenderGroup } from 'pixi.js'

/** Returns true when something in this group looks different from the last picture. */
export function hasChanged(group: RenderGroup): boolean {
  if (group.structureDidChange || group.childrenRenderablesToUpdate.index > 0) return true
  for (const depth in group.childrenToUpdate) if (group.childrenToUpdate[depth]!.index > 0) return true
  return group.renderGroupChildren.some(hasChanged)
}
