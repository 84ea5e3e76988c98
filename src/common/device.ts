const userAgent = globalThis.navigator?.userAgent ?? '';

export const bMobile = /Android|webOS|iPhone|iPad|iPod|BlackBerry|IEMobile|Opera Mini/i.test(userAgent);
export const bIOS = /iPad|iPhone|iPod|Macintosh/.test(userAgent);
