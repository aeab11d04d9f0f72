import { readList } from '@veltra/api/readLists'
import { recordError } from '@veltra/app-shared/recordError'
import { buildConfig } from '@veltra/framework/buildConfig'

/** A part of the exchange as its status page lists it. Those of networks have the asset's code in brackets. */
export interface StatusComponent {
  name: string
  /** "operational", or the kind of trouble. */
  status: string
}

/** Reads the exchange's status page. */
export class StatusService {
  constructor(readonly baseUrl: string) {}

  async fetch(path: string): Promise<unknown> {
    const response = await fetch(this.baseUrl + path)
    if (!response.ok) throw new Error(`The status page answered with ${response.status}.`)
    return response.json()
  }

  async getComponents() {
    const answer = (await this.fetch('/api/v2/components.json')) as { components?: StatusComponent[] }
    return { components: readList(answer.components, ['name', 'status'], 'components') }
  }
}

/** Also reports when the page can't be read. */
export class ZimStatusService extends StatusService {
  override async fetch(path: string) {
    try {
      return await super.fetch(path)
    } catch (error) {
      recordError(error, { url: this.baseUrl })
      throw error
    }
  }
}

export const Status = new StatusService(buildConfig.VELTRA_STATUS_API_URL)
