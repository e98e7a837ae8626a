import './SceneMovie';
import './SceneMovieMult';
