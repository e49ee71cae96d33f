using Content.Kit;

namespace Content.Battle;

/// <summary>Numbers and words that rise from units.</summary>
internal static partial class Popups
{
    private const string Folder = "UI/Battle/";

    // Over the gauge, which drains meanwhile.
    private const float OverGauge = 32, DigitWidth = 35;

    private static readonly Color Paper = Color.FromRgb(0xFDFCF6), Cool = Color.FromRgb(0xBFD4FF), Leaf = Color.FromRgb(0x9FF0C4), Ember = Color.FromRgb(0xFF9A7C), Peach = Color.FromRgb(0xFFC9B4);

    /// <summary>Gives a battle all that this folder's popups, banners and effects are for.</summary>
    public static void AddTo(QuestAssets assets)
    {
        (assets.DamagePopup, assets.HealPopup, assets.MpHealPopup) = (Number("Damage"), Number("Heal"), Number("Gems"));
        assets.DamageDsgPopup = Ref.To<DamageDsgPopup>(Folder + "HugeDamage");
        assets.MissPopup = Word("MISS");
        assets.PerfectAvoidPopup = Word("AVOID");
        assets.GuardPopup = Word("GUARD");
        assets.AbsorbPopup = Word("ABSORB");
        assets.CriticalPopup = Word("CRITICAL");
        assets.BackstabPopup = Word("BACKSTAB");
        assets.WeakPopup = Word("WEAK");
        assets.ResistPopup = Word("RESIST");
        assets.GutsPopup = Word("GUTS");
        assets.NotePopup = Ref.To<GameObject>(Folder + "Note");
        assets.ParamChangeEffect = Ref.To<GameObject>(Folder + "ParamChange");
        assets.ConditionChangeEffect = Ref.To<GameObject>(Folder + "ConditionChange");
        assets.SkillNamePlate = Ref.To<SkillNamePlate>(Folder + "SkillName");
        assets.InspirationTelopPlate = Ref.To<SkillNamePlate>(Folder + "Inspiration");
        (assets.InspirationEffect, assets.GridBlocked) = (Ref.To<GameObject>(Folder + "Idea"), Ref.To<GameObject>(Folder + "Blocked"));
        AddTreasures(assets);
        AddEffects(assets);

        static DamagePopup Number(string name) => Ref.To<DamagePopup>(Folder + name);
        static GameObject Word(string name) => Ref.To<GameObject>(Folder + "Words/" + name);
    }

    [Tree(Folder + "Damage")]
    private static DamagePopup Damage() => Number("Damage", "damage", 1.25f);

    [Tree(Folder + "Heal")]
    private static DamagePopup Heal() => Number("Heal", "heal", 1.1f);

    [Tree(Folder + "Gems")]
    private static DamagePopup Gems() => Number("Gems", "gems", 1.1f);

    [Tree(Folder + "HugeDamage")]
    private static DamageDsgPopup HugeDamage()
    {
        var popup = Above("HugeDamage", 0).GameObject.Add<DamageDsgPopup>();
        popup.DigitSprites = Digits("damage");
        (popup.BillionSprite, popup.TrillionSprite) = (Skin.Piece("Digits/billion"), Skin.Piece("Digits/trillion"));
        (popup.Spacing, popup.SpacingUnit, popup.DispTime) = (DigitWidth, 2 * DigitWidth, 0.8f);
        var digit = Ui.Image(popup).Named("Digit").Plays(new MotionGraph().State("drop", new MotionClip().Zoom(2.2f, 1, 0.16f).Fade(0, 1, 0.08f)));
        popup.GoDispDigit = digit.Hidden().GameObject;
        return popup;
    }

    [Tree(Folder + "Words")]
    private static IEnumerable<(string Name, GameObject Tree)> Words() =>
    [
        Word("MISS", Cool, 28, "miss", onBody: true), Word("AVOID", Cool, 28, "miss", onBody: true), Word("GUARD", Cool, 22, "block"), Word("ABSORB", Cool, 22), Word("RESIST", Cool, 22),
        Word("CRITICAL", Skin.Yolk, 28, "critical"), Word("BACKSTAB", Skin.Yolk, 24), Word("WEAK", Peach, 24), Word("GUTS", Leaf, 24),
    ];

    /// <summary>One value of a unit that rose or fell.</summary>
    [Tree(Folder + "ParamChange")]
    private static GameObject ParamChange()
    {
        var sign = Above("ParamChange", OverGauge).GameObject.Add<BuffEffectText>();
        sign.Text = Letters<RichBitmapText>(sign, 21);
        return Rises(sign, 12);
    }

    [Tree(Folder + "ConditionChange")]
    private static GameObject ConditionChange()
    {
        var sign = Above("ConditionChange", OverGauge).GameObject.Add<CondEffectText>();
        sign.Text = Letters<RichBitmapText>(sign, 21);
        return Rises(sign, 12);
    }

    /// <summary>A short sentence about a unit.</summary>
    [Tree(Folder + "Note")]
    private static GameObject Note()
    {
        var note = Above("Note", OverGauge);
        var plate = Ui.Panel(note, Plate.Dark, 10).Place(Align.MiddleCenter, 0, 0, 0, 36); // or one would read it across the gauges
        plate.GameObject.Add<SizeFitter>().Horizontal = FitMode.Preferred;
        Lettering<Label>(plate, 22);
        return Rises(note, 12, 2);
    }

    /// <summary>A spark over whoever has an idea.</summary>
    [Tree(Folder + "Idea")]
    private static GameObject Idea()
    {
        var idea = Above("Idea", 104);
        Ui.Image(idea, Skin.Of(Sign.Spark)).Place(Align.MiddleCenter, 0, 0, 64, 64).Color = Skin.Yolk;
        return Rises(idea, 30);
    }

    /// <summary>Lies over a figure, or a cell, where nobody may stop.</summary>
    [Tree(Folder + "Blocked")]
    private static GameObject Blocked()
    {
        var mark = Ui.MakeRect("Blocked").Place(Align.MiddleCenter, 0, 0, 54, 54);
        mark.GameObject.Add<CanvasGroup>().BlocksRaycasts = false;
        var disc = Ui.Image(mark, Skin.Piece("small_yolk")).Named("Frame").Cover();
        (disc.Kind, disc.Color) = (ImageKind.Sliced, Ember);
        Ui.Image(disc, Skin.Of(Sign.X)).Place(Align.MiddleCenter, 0, 0, 30, 30).Color = Color.White;
        return mark.Plays(Motions.ByFlag("visible", true)).GameObject;
    }

    private static DamagePopup Number(string name, string kind, float swell)
    {
        var popup = Above(name, 0).GameObject.Add<DamagePopup>();
        popup.DigitSprites = Digits(kind);
        (popup.Spacing, popup.PopMin, popup.PopMax) = (DigitWidth, 18, 36);
        popup.Gravity = -1500;
        popup.Resititution = 0.35f;
        popup.KeepVisible = 0.4f;
        popup.FadeTime = 0.2f;
        return popup.Plays(new MotionGraph().State("pop", new MotionClip().Zoom(0.6f, swell, 0.1f).Zoom(swell, 1, 0.14f, begin: 0.1f)));
    }

    /// <summary>What lies in the middle of it appears so far above the place that it is pinned to.</summary>
    private static RectTransform Above(string name, float height)
    {
        var rect = Ui.MakeRect(name);
        (rect.Pivot, rect.SizeDelta) = (new(0.5f, 0), new(0, height * 2));
        return rect;
    }

    private static Sprite[] Digits(string kind) => [.. Enumerable.Range(0, 10).Select(i => Skin.Piece($"Digits/{kind}_{i}"))];

    private static (string, GameObject) Word(string key, Color color, int size, string sound = "", bool onBody = false)
    {
        var word = Above(key, onBody ? 0 : OverGauge);
        if (sound.Length > 0)
        {
            var heard = word.GameObject.Add<CustomSound>();
            (heard.cueID, heard.PlayOnAwake) = (sound, true);
        }
        var letters = Letters<LText>(word, size);
        (letters.Text, letters.Color) = ("quest.WORD_" + key, color);
        return (key, Rises(word, 12));
    }

    private static T Letters<T>(EngineObject parent, int size) where T : Label =>
        Lettering<T>(parent, size).Place(Align.MiddleCenter, 0, 0, 400, size * 1.5f);

    private static T Lettering<T>(EngineObject parent, int size) where T : Label
    {
        var letters = Ui.Text<T>(parent, "", TextLook.Name, Align.MiddleCenter);
        (letters.Size, letters.Color, letters.Wrap) = (size, Paper, false);
        letters.Outline = new(Skin.Ink, size * 0.2f); // they may lie on anybody who stands behind
        return letters;
    }

    /// <summary>Pops up, stays a moment, rises and is gone.</summary>
    private static GameObject Rises(Component sign, float height, float stay = 0.75f)
    {
        const float pop = 0.12f, leave = 0.25f;
        sign.GameObject.Add<CanvasGroup>();
        sign.GameObject.Add<DestructTimer>().Timer = stay + leave;
        sign.Plays(new MotionGraph().State("rise", new MotionClip()
            .Zoom(0.5f, 1.2f, pop).Zoom(1.2f, 1, pop, begin: pop)
            .Move(new(0, height * 0.3f), new(0, height), stay).Move(new(0, height), new(0, height * 1.6f), leave, Ease.Linear, begin: stay)
            .Fade(1, 1, 0).Fade(1, 0, leave, begin: stay)));
        return sign.GameObject;
    }
}
