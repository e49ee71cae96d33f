using Content.Kit;

namespace Content.Battle;

/// <summary>Pictures that cut in before a skill: a band with the eyes of whoever uses it.</summary>
internal static class CutIns
{
    private const float In = 0.2f, Out = 0.16f, Height = 156;

    [Tree("SkillSplash/splash_base")]
    private static SkillSplash Eyes()
    {
        var splash = Splash<SkillSplash>("SkillSplash");
        var band = Band(splash, "Band", 0, Skin.Cobalt);
        splash.Chara_02_Images = [EyesOn(band)];
        return splash.Plays(Motion(("Band", 1)));
    }

    /// <summary>The same with the picture of a card.</summary>
    [Tree("SkillSplash/splash_concept")]
    private static SkillSplash Card()
    {
        var splash = Splash<SkillSplash>("ConceptSplash");
        var band = Band(splash, "Band", 0, Skin.Cobalt);
        var card = Ui.Picture(band).Named("Card").Place(Align.MiddleCenter, 0, 0, 720, Height - 20);
        card.Uv = new(0, 0.45f, 1, 0.13f); // a strip of the upright picture
        splash.Chara_01_Images = [card];
        return splash.Plays(Motion(("Band", 1)));
    }

    [Tree("SkillCollabo/collabo_base")]
    private static SkillSplashCollabo Together()
    {
        var splash = Splash<SkillSplashCollabo>("SkillSplashCollabo");
        splash.UnitEyeImages_main_Images = [EyesOn(Band(splash, "Upper", 94, Skin.Cobalt))];
        splash.UnitEyeImages_sub_Images = [EyesOn(Band(splash, "Lower", -94, Skin.Iron))];
        return splash.Plays(Motion(("Upper", 1), ("Lower", -1)));
    }

    private static T Splash<T>(string name) where T : SkillSplashBase
    {
        var sheet = new GameObject(name, typeof(Canvas), typeof(VIDA_CanvasScaler));
        sheet.Get<Canvas>()!.SortingOrder = 50;
        return sheet.Add<T>();
    }

    private static RectTransform Band(Component splash, string name, float y, Color color)
    {
        var band = Ui.Make<RectTransform>(splash, name).Place(Align.MiddleCenter, 0, y, 1500, Height);
        band.GameObject.Add<CanvasGroup>();
        Flat(band, Skin.Ink, 0);
        Flat(band, Skin.Yolk, 4);
        Flat(band, color, 8);
        var tiles = Ui.Picture(band, Ref.To<Texture2D>("Skin/wall")).Named("Tiles").Cover(0, 8, 0, 8);
        (tiles.Uv, tiles.Color) = (new(0, 0.4f, 1, 0.17f), color);
        return band;

        static void Flat(EngineObject on, Color color, float edge) => Ui.Image(on, color).Cover(0, edge, 0, edge).RaycastTarget = false;
    }

    private static RawImage EyesOn(EngineObject band) => Ui.Picture(band).Named("Eyes").Place(Align.MiddleCenter, 0, 0, 4 * (Height - 20), Height - 20);

    // Each band comes from its own side and leaves on the other.
    private static MotionGraph Motion(params (string Name, int From)[] bands)
    {
        var (come, stay, leave) = (new MotionClip(), new MotionClip(), new MotionClip());
        foreach (var (name, from) in bands)
        {
            come.Move(new(-700 * from, 0), default, In, path: name).Fade(0, 1, In, path: name);
            stay.Move(default, new(30 * from, 0), 2, Ease.Linear, name);
            leave.Move(new(30 * from, 0), new(800 * from, 0), Out, Ease.Linear, name).Fade(1, 0, Out, path: name);
        }
        return new MotionGraph().State("come", come).State("stay", stay).State("leave|finished", leave)
            .Then("come", "stay").Go("leave", "end", from: "stay");
    }
}
