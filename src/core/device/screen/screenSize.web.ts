/** A browser shows the application in a frame as wide as a phone. */
export const width = Math.min(window.innerWidth, 430)
export const height = window.innerHeight
export const windowWidth = width
export const windowHeight = height
export const statusBarHeight = 0
export const navigationHeight = 0
export const isTablet = false

// Sizes are worked out once, as on a phone. So the frame keeps its width, and shrinks as a whole in a narrower window.
addEventListener('resize', () => {
  const zoom = Math.min(1, document.documentElement.clientWidth / width)
  Object.assign(document.body.style, { width: `${width}px`, zoom })
})
