namespace VIDA;

/// <summary>Lets a picture appear slowly, whatever the speed of the game.</summary>
public static class PictureFade
{
    public static void In(Graphic picture, float seconds)
    {
        picture.FadeTint(Color.White with { A = 0 }, 0, unscaled: true);
        picture.FadeTint(Color.White, seconds, unscaled: true);
    }
}
