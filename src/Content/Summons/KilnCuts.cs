namespace Content.Summons;

/// <summary>The cuts of a firing. All play over the same picture of the kiln, whose mouth lies a little below the middle.</summary>
internal static class KilnCuts
{
    private const float MouthY = -112, TileSide = 132;
    private const string Sound = nameof(SoundTrigger.PlaySE), Slide = "SE_0007";

    [Tree("UI/Gacha")]
    private static IEnumerable<(string, GameObject)> All() =>
    [
        ("bg_gacha", Wall("firing", new MotionClip().Fade(0, 1, 0.15f))), ("bg_gacha_black", Wall("wall_warm", new MotionClip().Fade(1, 1, 0))),
        ("cut1", Inserting()), ("cut2_1", Glowing(0)), ("cut2_2", Glowing(1)), ("cut2_3", Glowing(2)), ("cut3", Flaring()),
        ("cut4_1", Sliding(1)), ("cut4_2", Sliding(GachaController.MAX_VIEW_STONE)), ("cut5_1", Turning(0.3f)), ("cut5_2", Turning(1)), ("pickup", Featured()),
        ("drop_stone", Tile(Sign.Unit)), ("drop_artifact", Tile(Sign.Sword)), ("drop_ccard", Tile(Sign.Book)), ("drop_item", Tile(Sign.Bag)),
        ("drop_stone_normal", Tile(Sign.Kiln)),
    ];

    private static GameObject Wall(string picture, MotionClip clip)
    {
        var top = Kiln.Sheet(picture);
        Ui.Image(top, Kiln.Piece(picture)).Cover();
        return Playing(top, clip);
    }

    private static GameObject Inserting()
    {
        var top = Kiln.Sheet("Inserting");
        Kiln.Picture(Kiln.Group(top, "Tile", 0, MouthY), "tile_blank", 0, 0, TileSide, TileSide);
        return Playing(top, new MotionClip()
            .Move(new(0, -380), new(0, -90), 0.25f, path: "Tile").Move(new(0, -90), default, 0.3f, Ease.InOut, "Tile", 0.3f)
            .Zoom(2.2f, 1.6f, 0.25f, path: "Tile").Zoom(1.6f, 0.5f, 0.3f, Ease.InOut, "Tile", 0.3f)
            .Fade(1, 0, 0.12f, path: "Tile", begin: 0.5f).Call(Sound, 0.3f, Slide).Call(nameof(GachaCutSounds.Play1), 0));
    }

    private static GameObject Glowing(int fire)
    {
        var top = Kiln.Sheet("Glowing");
        Fire(Kiln.Group(top, "Fire", 0, MouthY), fire);
        return Playing(top, new MotionClip().Fade(0, 1, 0.4f, Ease.InOut, "Fire").Zoom(0.6f, 1, 0.6f, Ease.InOut, "Fire/Light/glow")
            .Call(nameof(GachaCutSounds.PlayJingle), 0));
    }

    private static GameObject Flaring()
    {
        var top = Kiln.Sheet("Flaring");
        Fires(top, "Before", MouthY, Fire, GachaAnimationParts.StateType.Before);
        Fires(top, "After", MouthY, Fire, GachaAnimationParts.StateType.After);
        Kiln.Picture(top, "glow", 0, MouthY, 1500, 1500);
        var clip = new MotionClip().Fade(1, 0, 0.1f, path: "Before", begin: 0.2f).Fade(0, 1, 0.1f, path: "After", begin: 0.2f)
            .Fade(0, 0.9f, 0.22f, Ease.InOut, "glow").Fade(0.9f, 0, 0.4f, path: "glow", begin: 0.22f).Call(Sound, 0.2f, "SE_0508").Call(nameof(GachaCutSounds.Play2), 0.3f);
        for (int i = 0; i < 14; i++)
        {
            string spark = Kiln.Picture(top, "spark", 0, MouthY, 22 + i % 3 * 8, 22 + i % 3 * 8).Named($"Spark{i}").GameObject.Name;
            var way = new Vector2(MathF.Cos(i * 2.4f), MathF.Sin(i * 2.4f) * 0.7f + 0.3f) * (260 + i % 4 * 70);
            clip.Zoom(0, 0, 0, path: spark).Zoom(0, 1, 0.05f, path: spark, begin: 0.2f).Zoom(1, 0, 0.2f, path: spark, begin: 0.45f).Move(default, way, 0.45f, path: spark, begin: 0.2f);
        }
        return Playing(top, clip);
    }

    private static GameObject Sliding(int count)
    {
        var top = Kiln.Sheet("Sliding");
        Fires(top, "Fire", MouthY, Fire);
        var clip = new MotionClip();
        top.GameObject.Add<GachaDropAnimationParts>().DropObjs = [.. Enumerable.Range(0, count).Select(i =>
        {
            Vector2 place = count == 1 ? new(0, -150) : new((i % 5 - 2) * 176, -60 - i / 5 * 166);
            string path = $"Place{i}";
            float at = i * 0.08f;
            clip.Move(new Vector2(0, MouthY) - place, default, 0.3f, path: path, begin: at).Zoom(0, 1, 0.3f, path: path, begin: at).Call(Sound, at, Slide);
            return Kiln.Group(top, path, place.X, place.Y).GameObject;
        })];
        return Playing(top, clip.Call(nameof(GachaCutSounds.Play3), 0.2f).Last(count * 0.08f + (count == 1 ? 0.35f : 0.8f)));
    }

    /// <param name="suspense">The seconds for which the tile trembles before it turns.</param>
    private static GameObject Turning(float suspense)
    {
        var top = Kiln.Sheet("Turning");
        Ui.Image(top, Skin.Shade).Cover().RaycastTarget = false;
        Fires(top, "Before", 0, Halo, GachaAnimationParts.StateType.Before);
        Fires(top, "After", 0, Halo, GachaAnimationParts.StateType.After);
        top.GameObject.Add<GachaDropAnimationParts>().DropObjs = [Kiln.Group(top, "Tile").GameObject];
        var clip = new MotionClip().Move(new(0, -150), default, 0.2f, path: "Tile").Zoom(1, 2.2f, 0.2f, path: "Tile").Zoom(2.2f, 3.2f, 0.1f, Ease.InOut, "Tile", 0.1f + suspense)
            .Fade(1, 0, 0.1f, path: "Before", begin: suspense / 2).Fade(0, 1, 0.1f, path: "After", begin: suspense / 2).Call(Sound, 0, Slide);
        for (int i = 0; i < (int)(suspense * 10); i++) clip.Turn(i % 2 * 6 - 3, 3 - i % 2 * 6, 0.09f, Ease.InOut, "Tile", 0.1f + i * 0.1f);
        return Playing(top, clip);

        static GameObject Halo(RectTransform place, int fire)
        {
            var glow = Kiln.Picture(place, "glow", 0, 0, 900, 900);
            glow.Color = Kiln.Fires[fire];
            return glow.GameObject;
        }
    }

    private static GameObject Featured()
    {
        var top = Kiln.Sheet("Featured");
        Ui.Image(top, Kiln.Piece("wall_warm")).Cover();
        Kiln.Rays(top, 0, 0, 1500);
        var figure = top.GameObject.Add<GachaPickupParts>().Image = Ui.Picture(top).Named("Figure").Place(Align.MiddleCenter, 0, 0, 560, 630);
        figure.Color = Skin.Ink;
        return Playing(top, new MotionClip().Move(new(500, 0), default, 0.35f, path: "Figure").Zoom(1, 1.12f, 0.8f, Ease.Linear, "Figure").Call(Sound, 0, "SE_0012"));
    }

    private static GameObject Tile(Sign sign)
    {
        var top = Ui.MakeRect("Tile");
        Kiln.Picture(top, "tile_blank", 0, 0, TileSide, TileSide);
        Colours(top, static (place, fire) => Kiln.Picture(place, $"tile_{fire + 1}", 0, 0, TileSide, TileSide).GameObject);
        Ui.Icon(top, sign).Place(Align.MiddleCenter, 0, 3, 44, 44).Color = Color.White;
        return top.GameObject;
    }

    private static GameObject Fire(RectTransform place, int fire)
    {
        var light = Kiln.Group(place, "Light");
        Kiln.Picture(light, "glow", 0, 0, 1100, 1000).Color = Kiln.Fires[fire] with { A = 0.85f };
        Kiln.Picture(light, "mouth", 0, 0, 144, 144).Color = Kiln.Fires[fire];
        Kiln.Picture(light, "glow", 0, -20, 170, 170).Named("Heart");
        return light.GameObject;
    }

    private static void Fires(RectTransform top, string name, float y, Func<RectTransform, int, GameObject> make, GachaAnimationParts.StateType when = default) =>
        Colours(Kiln.Group(top, name, 0, y), make).SType = when;

    private static GachaAnimationParts Colours(RectTransform place, Func<RectTransform, int, GameObject> make)
    {
        var parts = place.GameObject.Add<GachaAnimationParts>();
        (parts.LowObjects, parts.MiddleObjects, parts.HighObjects) = ([make(place, 0)], [make(place, 1)], [make(place, 2)]);
        return parts;
    }

    private static GameObject Playing(RectTransform top, MotionClip clip)
    {
        top.GameObject.Add<SoundTrigger>();
        top.GameObject.Add<GachaCutSounds>();
        return top.Plays(new MotionGraph().State("playing", clip)).Hidden().GameObject;
    }
}
