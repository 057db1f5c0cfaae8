declare module '*.png' {
  const picture: import('./packagedPicture').PackagedPicture;
  export default picture;
}
