/*
 * Serves files from a folder over HTTP, with caching and compression. A request goes from the path
 * to a file, through the insertion of settings if it is the index page, and on to `send`, which
 * sets the headers and picks the encoding. Compressed bodies are kept in memory under their
 * encoding and content hash, so equal content is compressed once per encoding.
 */
import { createHash } from 'node:crypto'
import { readFile, stat } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, normalize } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.avif': 'image/avif',
  '.ico': 'image/x-icon',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.fnt': 'text/plain; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
}
/**
 * The lookup is case-sensitive: "a.png" is an image, but "a.PNG" is sent as plain bytes.
 */
export const typeOf = (name: string) => types[extname(name)] ?? 'application/octet-stream'

/**
 * Other images, fonts and audio are left out because their formats are mostly compressed already.
 */
const packs = /^(text|application\/(json|manifest|wasm)|image\/svg)/

const missing = `<!doctype html><meta charset="utf-8"><title>Sandbox</title>
<body style="font:18px/1.5 system-ui;max-width:40em;margin:15vh auto;padding:0 1em">
<h1>The client is not built yet</h1>
<p>The sandbox portal is running. Build the client with <code>npm run build</code> and load this page again,
or run <code>npm run dev</code> beside it.</p>
<p><a href="/sandbox/">Operator page</a></p>`

const compress = {
  br: (data: Buffer) => promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
  gzip: (data: Buffer) => promisify(gzip)(data, { level: 9 }),
}

/** Delivers the built client. It writes the address of this sandbox into the page. */
export class Site {
  private readonly packed = new Map<string, Promise<Buffer>>()

  /**
   * The folder must be in normalized form, since `answer` compares it with the start of a joined
   * path: "./dist" would become "dist/index.html" and never match. The settings are a function
   * because they are read anew for each index page.
   */
  constructor(
    private readonly folder: string,
    private readonly settings: () => object,
  ) {}

  async answer(path: string, request: IncomingMessage, response: ServerResponse) {
    const name = path === '/' ? '/index.html' : normalize(decodeURIComponent(path))
    const file = join(this.folder, name)
    const found = file.startsWith(this.folder) ? await stat(file).catch(() => null) : null
    // Folders end up here too. A missing index page means that there is no build, hence 503
    // instead of 404, and no-store lets a later reload find the new build.
    if (!found?.isFile()) {
      const text = name === '/index.html' ? missing : 'Not found'
      response.writeHead(name === '/index.html' ? 503 : 404, {
        'Content-Type': types['.html'],
        'Cache-Control': 'no-store',
      })
      return response.end(text)
    }
    const data = name === '/index.html' ? this.withSettings(await readFile(file, 'utf8')) : await readFile(file)
    await this.send(data, name, request, response)
  }

  private withSettings(page: string): Buffer {
    const element = /(<script\b[^>]*\bid="settings"[^>]*>)([\s\S]*?)(<\/script>)/
    return Buffer.from(
      page.replace(element, (_, start: string, own: string, end: string) => {
        // The sandbox's settings come last and win over those of the page with the same name. A
        // blank element counts as an empty object.
        const settings = { ...JSON.parse(own.trim() || '{}'), ...this.settings() }
        // A "</script>" inside a value would end the element early. The escape prevents that, and
        // JSON.parse still reads it as "<".
        return start + JSON.stringify(settings).replaceAll('<', '\\u003c') + end
      }),
    )
  }

  private async send(data: Buffer, name: string, request: IncomingMessage, response: ServerResponse) {
    const type = typeOf(name)
    // The hash covers the data after the settings are inserted and before compression, so changed
    // settings give the index page a new tag.
    const mark = `"${createHash('sha1').update(data).digest('base64url')}"`
    // The names of files in /assets/ change with their content, so browsers can keep them.
    const lasting = name.startsWith('/assets/')
    response.setHeader('Cache-Control', lasting ? 'public, max-age=31536000, immutable' : 'no-cache')
    response.setHeader('ETag', mark)
    response.appendHeader('Vary', 'Accept-Encoding')
    // The caching headers are set before this line so that a 304 carries them as well.
    if (request.headers['if-none-match'] === mark) return response.writeHead(304).end()
    response.setHeader('Content-Type', type)
    const accepted = request.headers['accept-encoding'] ?? ''
    const way = packs.test(type) && (/\bbr\b/.test(accepted) ? 'br' : /\bgzip\b/.test(accepted) ? 'gzip' : null)
    if (!way) return response.writeHead(200, { 'Content-Length': data.length }).end(data)
    const body = await this.pack(`${way} ${mark}`, () => compress[way](data))
    response.writeHead(200, { 'Content-Encoding': way, 'Content-Length': body.length }).end(body)
  }

  /**
   * The map holds the promise and not the finished buffer, so requests that arrive during a
   * compression wait for the same one.
   */
  private pack(key: string, make: () => Promise<Buffer>) {
    const body = this.packed.get(key) ?? make()
    this.packed.set(key, body)
    return body
  }
}
