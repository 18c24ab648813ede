export const openSettingBiometric = async () => {}
