import type { Plugin } from 'vite'

/** Puts the small stylesheet into the page. As a file it would delay the loading screen, and the fonts that it names. */
export const inlineStyles: Plugin = {
  name: 'inline-styles',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler: (html, { bundle = {} }) =>
      html.replace(/<link rel="stylesheet"[^>]*href="\.\/(assets\/[^"]+)">/, (link, file: string) => {
        const style = bundle[file]
        if (style?.type !== 'asset') return link
        delete bundle[file]
        return `<style>${String(style.source).replaceAll('url(./', 'url(./assets/').trim()}</style>`
      }),
  },
}
