import { execFile } from 'node:child_process'
import { homedir, networkInterfaces } from 'node:os'
import { promisify } from 'node:util'

/** This computer's address in its Wi-Fi or cable network, where iPhones find it. Simulators do, too. */
export function findNetworkAddress(): string | undefined {
  const wanted = Object.entries(networkInterfaces()).flatMap(([name, addresses = []]) =>
    // All others of a Mac belong to tunnels and virtual machines.
    name.startsWith('en') ? addresses : [],
  )
  return wanted.find(({ family, internal }) => family === 'IPv4' && !internal)?.address
}

const SDKS = [process.env.ANDROID_HOME, `${homedir()}/Library/Android/sdk`, `${homedir()}/Android/Sdk`]
const PATH = [...SDKS.map(sdk => sdk && `${sdk}/platform-tools`), process.env.PATH].filter(Boolean).join(':')

const adb = async (...args: string[]) => {
  const { stdout } = await promisify(execFile)('adb', args, { env: { ...process.env, PATH } })
  return stdout
}

async function leadHere(port: string) {
  const devices = (await adb('devices')).matchAll(/^(\S+)\tdevice$/gm)
  for (const [, device = ''] of devices) await adb('-s', device, 'reverse', port, port)
}

/**
 * Leads a port of all Android phones and emulators to the same one of this computer. Again and again, as they may start
 * or be plugged in at any time.
 */
export function openAndroidRoad(port: number): void {
  const again = () => setTimeout(() => openAndroidRoad(port), 2000)
  // One that has just gone, or asks its owner for permission, is tried again, too.
  leadHere(`tcp:${port}`).then(again, again)
}
