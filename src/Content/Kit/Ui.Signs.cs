namespace Content.Kit;

/// <summary>The colour of a <see cref="Ui.Tag(EngineObject, string, TagLook, Sign?)"/>: red asks for attention, green is a gain.</summary>
public enum TagLook
{
    Dark,
    Cobalt,
    Yolk,
    Good,
    Danger,
}

// Small things that tell about others.
public static partial class Ui
{
    /// <summary>A small plate, as wide as what stands on it: a sign, words, or whatever is put into it.</summary>
    public static RowLayout Tag(EngineObject parent, string text = "", TagLook look = TagLook.Dark, Sign? sign = null)
    {
        var tag = Line(parent, 5, Align.MiddleCenter).Named("Tag").Size(height: 30);
        var plate = Sliced(tag.GameObject.Add<Image>(), look == TagLook.Dark ? "dark" : "small_" + look.ToString().ToLowerInvariant());
        plate.RaycastTarget = false;
        tag.Padding = new Padding(11, 11, 0, look == TagLook.Dark ? 0 : 3);
        Ground.SetDark(tag, look != TagLook.Yolk);
        if (look is TagLook.Cobalt or TagLook.Good or TagLook.Danger) Ground.SetVivid(tag);
        if (sign is { } picture) Icon(tag, picture, 17);
        if (text.Length > 0) Word(tag, text);
        return tag;
    }

    /// <summary>The same, stuck to a corner or an edge of something.</summary>
    public static RowLayout Tag(EngineObject on, Align where, float x, float y, string text = "", TagLook look = TagLook.Dark, Sign? sign = null)
    {
        var tag = Tag(on, text, look, sign).Place(where, x, y, 0, 30);
        tag.GameObject.Add<SizeFitter>().Horizontal = FitMode.Preferred;
        return tag;
    }

    /// <summary>A few strong words that stay on one line.</summary>
    public static Label Word(EngineObject parent, string text = "", int size = 16)
    {
        var word = Text(parent, text, TextLook.Strong, Align.MiddleCenter);
        (word.Size, word.Wrap) = (size, false);
        return word;
    }

    /// <summary>A text that is too short to be broken, however narrow its line gets.</summary>
    public static Label Word(EngineObject parent, string text, TextLook look)
    {
        var word = Text(parent, text, look);
        word.Wrap = false;
        return word;
    }

    /// <summary>A place in a ranking: the first three are large figures, any other is a number that code writes into the label.</summary>
    /// <param name="plainFirst">Whether the picture for other places is the first or the last one.</param>
    public static (ImageArray Medal, Label Number) Rank(EngineObject parent, bool plainFirst = false, float width = 64)
    {
        var place = Panel(parent, Plate.Inset, 0).Named("Rank").Size(width, 52);
        var medal = Image<ImageArray>(place).Place(Align.MiddleCenter, 0, 0, 42, 50);
        Sprite[] best = [.. Enumerable.Range(1, 3).Select(static place => Ref.To<Sprite>($"Kiln/place_{place}"))];
        medal.Images = plainFirst ? [null!, .. best] : [.. best, null!];
        (medal.Sprite, medal.Color) = (medal.Images[0], Skin.Medal);
        return (medal, Text(place, "", TextLook.Number, Align.MiddleCenter).Cover());
    }

    /// <summary>Lies over something that isn't open yet, and says why. Code or a shown value hides it.</summary>
    public static Image LockCover(EngineObject over, string reason)
    {
        var cover = Plated(Make<Image>(over, "Locked"), Plate.Dark).Cover();
        Tag(cover, Align.MiddleCenter, 0, 0, reason, sign: Sign.Lock);
        return cover;
    }

    /// <summary>The button can't be used until the player is far enough for that feature.</summary>
    public static LevelLock LevelLock(VIDA_Button button, UnlockTargets feature)
    {
        var gate = button.GameObject.Add<LevelLock>();
        (gate.Condition, gate.ShowLocked) = (feature, LockSign(button));
        return gate;
    }

    /// <summary>Hidden until somebody shows it.</summary>
    public static GameObject LockSign(EngineObject on) => Icon(on, Sign.Lock, 18).Place(Align.UpperRight, 0, -4, 18, 18).Hidden().GameObject;

    /// <summary>The control, or all in a line of them, can't be used while the server has that feature switched off.</summary>
    public static T ClosesWith<T>(this T control, BlockedFeatures feature) where T : Component
    {
        if (control is not Selectable) control.GameObject.Add<CanvasGroup>();
        var cover = LockCover(control, "sys.BLOCKED_FEATURE");
        cover.RaycastTarget = false;
        var check = control.GameObject.Add<BlockFeatureCheck>();
        (check.Feature, check.BlockedLock) = (feature, cover.Hidden().GameObject);
        return control;
    }

    /// <summary>What stands in a list while it has no rows.</summary>
    public static Label Empty(ScrollView list, string text)
    {
        var words = Text(list.ViewArea!, text, TextLook.Secondary, Align.MiddleCenter).Named("Empty").Cover();
        list.Content!.GameObject.Add<EmptyListActiveObject>().EmptyTextObject = words.GameObject;
        return words;
    }

    /// <summary>Tells whoever taps a control that can't be used why that is so.</summary>
    public static T WhyNot<T>(this T control, string reason) where T : Selectable
    {
        control.GameObject.Add<WhyNot>().Reason = reason;
        return control;
    }

    /// <summary>
    /// A window that asks something. What is put into it stands above its buttons; it leaves by "Agreed" or by "Closed".
    /// </summary>
    public static T Question<T>(string name, string title, string yes = "sys.CMD_YES", string no = "sys.CMD_NO", WindowSize size = WindowSize.Small)
        where T : Component
    {
        var window = Dialog<T>(name, size);
        Header(window, title, exit: "Closed");
        var content = Stack(window, Gap);
        var footer = Footer(window);
        string closing = name.ToUpperInvariant() + "_CLOSED";
        Button(footer, no).Named("No").Size(width: 200).Click(closing);
        Button(footer, yes, ButtonKind.Yolk).Named("Yes").Size(width: 220).Agrees(window);
        Ground.SetInner(window, content);
        return window;
    }
}
