import { readdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'

/** Smaller files fit into one packet anyway. */
const LEAST_BYTES = 1400

const FORMS = {
  br: (content: Buffer) =>
    promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
  // Browsers take the other one only over a secure connection.
  gz: promisify<Buffer, Buffer>(gzip),
}

/** Lays a compressed form beside each file that gains from it, so that the server needn't make one for each visitor. */
export async function compressFiles(folder: string) {
  const names = (await readdir(folder, { recursive: true })).filter(name => /\.(js|css|html|svg)$/.test(name))
  await Promise.all(
    names.map(async name => {
      const path = join(folder, name)
      const content = await readFile(path)
      if (content.length < LEAST_BYTES) return
      await Promise.all(
        Object.entries(FORMS).map(async ([ending, compress]) =>
          writeFile(`${path}.${ending}`, await compress(content)),
        ),
      )
    }),
  )
}
