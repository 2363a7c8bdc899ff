import type { Plugin } from 'vite'

/**
 * PixiJS registers these parts whether they are needed or not. The client draws with WebGL only, and has no videos, no SVG
 * drawings, no HTML elements among its drawings and no patterns in its texts, so their code never runs.
 */
const unused = [
  'CanvasFilterSystem',
  'CanvasGraphicsContextSystem',
  'CanvasGraphicsPipe',
  'CanvasNineSliceSpritePipe',
  'DOMPipe',
  'SVGParser',
  'VideoSource',
  'buildArcToSvg',
  'canvasUtils',
  'parseSVGPath',
]
const mark = '\0unused:'

/** Code in PixiJS that runs at the start although the client never uses its result. */
const unusedWork = [
  // Programs for WebGPU. The client draws with WebGL.
  { find: /(?<!function |[\w.])(GpuProgram\.from|compileHighShaderGpuProgram)\(/g, put: 'void 0 && $1(' },
  // The browser's rules for splitting words into letters: a slow phone prepares them for a tenth of a second, and
  // `textStyles.ts` replaces them.
  { find: /typeof Intl\?\.Segmenter === "function"/g, put: 'false' },
]

/** Removes unused parts of PixiJS, so that the first screen needs fewer bytes and less time. */
export function withoutUnusedParts(): Plugin {
  const done = new Set<RegExp>()
  return {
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
      if (!id.includes('/pixi.js/')) return null
      let changed = code
      for (const { find, put } of unusedWork) {
        const before = changed
        changed = changed.replace(find, put)
        if (changed !== before) done.add(find)
      }
      return changed === code ? null : { code: changed, map: null }
    },
    generateBundle() {
      const found = [...this.getModuleIds()]
      const gone = [
        ...unused.filter(name => !found.includes(mark + name)),
        ...unusedWork.map(({ find }) => find).filter(find => !done.has(find)),
      ]
      if (gone.length > 0) this.error(`PixiJS has no such parts any more: ${gone.join(', ')}`)
    },
  }
}
