/** Expo's `fetch` runs, and packs requests as it does on a phone; `ask` then answers them. */
export const network = (ask: (request: Request) => Promise<Response>) => ({
  NativeResponse: class {
    answer!: Response
    addListener() {}
    removeAllListeners() {}
    get status() {
      return this.answer.status
    }
    get _rawHeaders() {
      return [...this.answer.headers]
    }
    text() {
      return this.answer.text()
    }
    arrayBuffer() {
      return this.answer.arrayBuffer()
    }
  },
  NativeRequest: class {
    response: { answer: Response }
    constructor(response: { answer: Response }) {
      this.response = response
    }
    async start(url: string, { method, headers }: RequestInit, body: BodyInit) {
      this.response.answer = await ask(new Request(url, { method, headers, body }))
    }
    cancel() {}
  },
})
