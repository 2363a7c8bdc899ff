/** The code of a screen together with what it asks to have loaded before it is made. */
export async function fetchModule<Module extends { load?(): Promise<unknown> }>(
  loader: () => Promise<Module>,
): Promise<Module> {
  const module = await loader()
  await module.load?.()
  return module
}
