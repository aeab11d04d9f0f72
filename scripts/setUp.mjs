// Plain JavaScript without packages: this runs before anything is installed.
import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'

const root = new URL('..', import.meta.url)
const readPackages = path => JSON.parse(readFileSync(new URL(path, root), 'utf8')).packages

function isNodeNewEnough() {
  const [major, minor] = process.versions.node.split('.').map(Number)
  return major > 20 || (major === 20 && minor >= 19)
}

function isInstalled() {
  try {
    const installed = readPackages('node_modules/.package-lock.json')
    return Object.entries(readPackages('package-lock.json')).every(
      ([path, { version, optional }]) =>
        !path.includes('node_modules/') ||
        optional ||
        (path in installed && installed[path].version === version),
    )
  } catch {
    return false
  }
}

if (!isNodeNewEnough()) {
  console.error(
    `This project needs Node 20.19 or newer; this is ${process.version}. Get it from https://nodejs.org`,
  )
  process.exit(1)
}

if (!isInstalled()) {
  console.log('Installing packages (once, about a minute) …')
  const { status } = spawnSync('npm install --loglevel=error', { cwd: root, shell: true, stdio: 'inherit' })
  if (status !== 0) process.exit(1)
}
