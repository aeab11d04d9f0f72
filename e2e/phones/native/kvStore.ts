const stores = new Map<string, Map<string, string>>()

/** What the app keeps on the phone, here in memory. */
export class SQLiteStorage {
  private readonly records: Map<string, string>

  constructor(name: string) {
    this.records = stores.get(name) ?? new Map()
    stores.set(name, this.records)
  }

  readonly getItemSync = (key: string) => this.records.get(key) ?? null
  readonly setItemSync = (key: string, value: string) => void this.records.set(key, value)
  readonly removeItemSync = (key: string) => this.records.delete(key)
  readonly clearSync = () => this.records.clear()
  readonly getItemAsync = async (key: string) => this.getItemSync(key)
  readonly setItemAsync = async (key: string, value: string) => this.setItemSync(key, value)
  readonly removeItemAsync = async (key: string) => this.removeItemSync(key)
}
