export class FileSharingEffects {}
