/** Shows a page as a phone would to somebody who has set larger text. Browsers enlarge only whole pages. */
export const enlargeText = (page, scale) => page.addInitScript(enlarge, scale)

/** Runs in the page, before the application does. */
function enlarge(scale) {
  addEventListener('DOMContentLoaded', () => {
    const isSize = ([, { verboseName }]) => /exports.Dimensions/.test(verboseName)
    const [id] = [...(globalThis.__r?.getModules() ?? [])].find(isSize) ?? []
    if (id === undefined) return
    const { default: Dimensions } = globalThis.__r(id)
    const { get } = Dimensions
    Dimensions.get = name => Object.assign(get(name), { fontScale: scale })
  })
  const sizes = ['fontSize', 'lineHeight']
  const { insertRule } = CSSStyleSheet.prototype
  CSSStyleSheet.prototype.insertRule = function (rule, place) {
    const larger = rule.replace(
      /(font-size|line-height):\s*([\d.]+)px/g,
      (_, name, size) => `${name}:${size * scale}px`,
    )
    return insertRule.call(this, larger, place)
  }
  const done = new WeakMap()
  function enlargeOwn(element) {
    const own = done.get(element) ?? {}
    for (const name of sizes) {
      const size = element.style?.[name]
      if (!size?.endsWith('px') || size === own[name]) continue
      element.style[name] = `${Number.parseFloat(size) * scale}px`
      own[name] = element.style[name]
    }
    done.set(element, own)
  }
  new MutationObserver(changes => {
    for (const { target, addedNodes } of changes) {
      enlargeOwn(target)
      for (const node of addedNodes)
        if (node instanceof Element)
          for (const element of [node, ...node.querySelectorAll('[style]')]) enlargeOwn(element)
    }
  }).observe(document, { subtree: true, childList: true, attributeFilter: ['style'] })
}
