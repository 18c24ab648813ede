require('./plainElements')

window.matchMedia ??= () => ({
  matches: false,
  addListener() {},
  removeListener() {},
  addEventListener() {},
  removeEventListener() {},
})
window.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
}

// Failed calls are written to the log; here that is what many tests want.
console.info = () => {}

// Pictures always come.
Object.defineProperty(window.HTMLImageElement.prototype, 'src', {
  get() {
    return this.getAttribute('src') ?? ''
  },
  set(address) {
    this.setAttribute('src', address)
    setTimeout(() => this.dispatchEvent(new Event('load')))
  },
})

// There is no camera: tests hand it the faces that it sees.
jest.mock('@/features/attendance/face/camera/FaceCamera', () => require('./faceCamera'))

// Videos never play.
Object.assign(window.HTMLMediaElement.prototype, { async play() {}, pause() {} })
