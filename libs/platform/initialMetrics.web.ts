const SIDES = ['top', 'right', 'bottom', 'left'] as const

const measureInsets = () => {
  const probe = document.createElement('div')
  probe.style.padding = SIDES.map(side => `env(safe-area-inset-${side})`).join(' ')
  document.body.append(probe)
  const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(probe)
  const [top = 0, right = 0, bottom = 0, left = 0] = [
    paddingTop,
    paddingRight,
    paddingBottom,
    paddingLeft,
  ].map(length => parseInt(length, 10) || 0)
  probe.remove()
  return { top, right, bottom, left }
}

/** Without them the app would first draw an empty frame in which they are measured. */
export const initialMetrics = {
  frame: {
    x: 0,
    y: 0,
    width: document.documentElement.offsetWidth,
    height: document.documentElement.offsetHeight,
  },
  insets: measureInsets(),
}
