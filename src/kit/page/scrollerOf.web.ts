/** What scrolls around an element, at the least the whole page. */
export function scrollerOf(element: HTMLElement) {
  let box = element.parentElement!
  while (box.parentElement && !/auto|scroll/.test(getComputedStyle(box).overflowY)) box = box.parentElement
  return box
}
