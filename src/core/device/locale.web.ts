export const deviceLanguage = navigator.language || 'vi-VN'
export const isRTL = /^(ar|dv|fa|he|ku|ps|ur|yi)\b/.test(deviceLanguage)

if (isRTL) document.documentElement.dir = 'rtl'
