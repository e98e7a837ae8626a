import { autoDetectRenderer, Container, Sprite, Texture } from 'pixi.js';

/** What the login screen is compared with: a page that draws a picture and does nothing else. */
const renderer = await autoDetectRenderer({
  preference: 'webgl',
  width: innerWidth,
  height: innerHeight,
  canvas: document.body.appendChild(document.createElement('canvas')),
});
const answer = await fetch('/resource/login_m/denglu/loading.jpg');
const scene = new Container();
scene.addChild(new Sprite(Texture.from(await createImageBitmap(await answer.blob()))));
renderer.render(scene);
console.log('drawn');
