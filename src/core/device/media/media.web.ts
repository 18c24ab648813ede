/** A browser sends photos and videos as they are. */
export const shrinkPhoto = async (uri: string, _ext: string, _quality?: number) => uri
export const shrinkVideo = async (uri: string, _smallest: number) => uri
