import { send } from './http'

const NodeFormData = globalThis.FormData

interface StoredFile {
  uri: string
  name: string
}

/** A phone’s form names its files by their addresses; the phone itself reads them as it sends. Expo knows its inside. */
class PhoneFormData {
  readonly _parts: [name: string, value: string | StoredFile][] = []
  append(name: string, value: string | StoredFile) {
    this._parts.push([name, value])
  }
}

const readForm = ({ _parts }: PhoneFormData) => {
  const form = new NodeFormData()
  for (const [name, value] of _parts) {
    if (typeof value === 'string') form.append(name, value)
    else form.append(name, new Blob([value.uri]), value.name)
  }
  return form
}

/** As much of the phones' client as sends something with its progress. */
class PhoneRequest {
  private method = ''
  private url = ''
  private readonly headers = new Headers()
  upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {}
  onload?: () => void
  onerror?: () => void
  status = 0
  statusText = ''
  responseText = ''
  private replyHeaders = ''

  open(method: string, url: string) {
    Object.assign(this, { method, url })
  }
  setRequestHeader(name: string, value: string) {
    this.headers.set(name, value)
  }
  getAllResponseHeaders() {
    return this.replyHeaders
  }
  abort() {
    this.onload = undefined
  }
  send(form: PhoneFormData) {
    this.upload.onprogress?.({ loaded: 1, total: 2 })
    void send(this.url, { method: this.method, headers: this.headers, body: readForm(form) }).then(
      async response => {
        this.status = response.status
        this.responseText = await response.text()
        this.replyHeaders = [...response.headers].map(header => header.join(': ')).join('\r\n')
        this.onload?.()
      },
      () => this.onerror?.(),
    )
  }
}

Object.assign(globalThis, { FormData: PhoneFormData, XMLHttpRequest: PhoneRequest })
