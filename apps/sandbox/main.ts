import { createSandbox } from './createSandbox'

const { PORT = '8080', SEED } = process.env

const sandbox = await createSandbox({ port: Number(PORT), seed: SEED })
console.log(`The sandbox exchange answers at ${sandbox.url}`)
