import { readdir, readFile, writeFile } from 'node:fs/promises'
import { resolve } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants } from 'node:zlib'

const COMPRESSIBLE = /\.(js|html|ttf)$/
/** The best but two: those take many times longer, for hardly a smaller file. */
const QUALITY = 9

const compress = promisify(brotliCompress)

/** Puts a compressed copy beside each file of a web app, so that a server needs no time for that. */
export async function compressFiles(folder: string) {
  const names = await readdir(folder, { recursive: true })
  const compressFile = async (file: string) =>
    writeFile(
      `${file}.br`,
      await compress(await readFile(file), { params: { [constants.BROTLI_PARAM_QUALITY]: QUALITY } }),
    )
  await Promise.all(
    names.filter(name => COMPRESSIBLE.test(name)).map(name => compressFile(resolve(folder, name))),
  )
}
