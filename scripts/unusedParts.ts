import type { Plugin } from 'vite'

/**
 * PixiJS registers these parts whether they are needed or not. The client draws with WebGL only, and has no videos, no SVG
 * drawings and no patterns in its texts, so their code never runs.
 */
const unused = [
  'CanvasFilterSystem',
  'CanvasGraphicsContextSystem',
  'CanvasGraphicsPipe',
  'CanvasNineSliceSpritePipe',
  'SVGParser',
  'VideoSource',
  'canvasUtils',
  'parseSVGPath',
]
const mark = '\0unused:'

/**
 * For its texts PixiJS prepares the browser's rules for splitting words into letters as soon as it is loaded, which takes
 * a slow phone a tenth of a second. The client has its own function for that.
 */
const letterRules = { file: 'CanvasTextMetrics.mjs', test: 'typeof Intl?.Segmenter === "function"' }

/** Puts empty classes in the place of unused parts of PixiJS, so that the first screen needs fewer bytes. */
export const withoutUnusedParts: Plugin = {
  name: 'without-unused-parts',
  apply: 'build',
  enforce: 'pre',
  resolveId(source, importer) {
    const name = source.split('/').at(-1)!.replace('.mjs', '')
    // The list of everything that PixiJS offers stays whole.
    const asks = importer?.includes('/pixi.js/') && !importer.endsWith('/index.mjs')
    return asks && unused.includes(name) ? mark + name : null
  },
  // PixiJS adds them as extensions of no kind.
  load: id =>
    id.startsWith(mark) ? `export class ${id.slice(mark.length)} { static extension = { type: [] } }` : null,
  transform(code, id) {
    if (!id.endsWith(letterRules.file)) return null
    if (!code.includes(letterRules.test)) this.error(`PixiJS prepares its rules for letters in another way now: ${id}`)
    return { code: code.replace(letterRules.test, 'false'), map: null }
  },
  generateBundle() {
    const found = [...this.getModuleIds()]
    const gone = unused.filter(name => !found.includes(mark + name))
    if (gone.length > 0) this.error(`PixiJS has no such parts any more: ${gone.join(', ')}`)
  },
}
