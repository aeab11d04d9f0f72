import { readdir, readFile, writeFile } from 'node:fs/promises'
import { basename, join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'

/** Smaller files fit into one packet anyway. */
const LEAST_BYTES = 1400

/** What the page loads at once is worth the longest search. With all files that would hold up each build. */
const QUALITY = { first: constants.BROTLI_MAX_QUALITY, later: 9 }

const FORMS = {
  br: (content: Buffer, quality: number) =>
    promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: quality } }),
  // Browsers take the other one only over a secure connection.
  gz: (content: Buffer) => promisify<Buffer, Buffer>(gzip)(content),
}

/** Lays a compressed form beside each file that gains from it, so that the server needn't make one for each visitor. */
export async function compressFiles(folder: string) {
  const names = (await readdir(folder, { recursive: true })).filter(name => /\.(js|css|html|svg)$/.test(name))
  const page = await readFile(join(folder, 'index.html'), 'utf8')
  await Promise.all(
    names.map(async name => {
      const path = join(folder, name)
      const content = await readFile(path)
      if (content.length < LEAST_BYTES) return
      const quality = page.includes(basename(name)) ? QUALITY.first : QUALITY.later
      await Promise.all(
        Object.entries(FORMS).map(async ([ending, compress]) =>
          writeFile(`${path}.${ending}`, await compress(content, quality)),
        ),
      )
    }),
  )
}
