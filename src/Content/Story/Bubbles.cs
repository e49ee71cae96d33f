namespace Content.Story;

/// <summary>The plates in which the story's words are typed.</summary>
internal static class Bubbles
{
    [Tree("UI/DialogBubble2")]
    private static GameObject BelowPortraits()
    {
        var bubble = Bubble<EventDialogBubbleCustom>("Bubble", 1200, 140, Plate.Window, out var frame);
        bubble.BodyText = Words(frame, 29, Align.MiddleLeft).Cover(60, 22, 70, 14);
        bubble.NameText = NamePlate(frame, 36);
        return bubble.GameObject;
    }

    [Tree("UI/DialogBubble1")]
    private static GameObject OverField()
    {
        var bubble = Bubble<EventDialogBubble>("Bubble", 880, 150, Plate.Window, out var frame);
        var tile = Ui.Image(frame, Skin.Of(Plate.Inset)).Named("FieldLine").Place(Align.MiddleLeft, 22, 3, 112, 112);
        (tile.Kind, tile.RaycastTarget) = (ImageKind.Sliced, true);
        bubble.PortraitFront = Ui.Picture(tile).Cover(4, 4, 4, 4);
        bubble.BodyText = Words(frame, 25, Align.UpperLeft).Cover(164, 42, 64, 18);
        bubble.NameText = NamePlate(frame, 150);
        bubble.HeadRoom = 64; // for the buttons of the scene
        return bubble.GameObject;
    }

    [Tree("Event2dAssets/TelopBubble")]
    private static GameObject Caption()
    {
        var bubble = Bubble<EventTelopBubble>("Caption", 860, 120, Plate.Dark, out var frame);
        bubble.BodyText = Words(frame, 30, Align.MiddleCenter).Cover(60, 10, 60, 14);
        (bubble.BodyText.Font, bubble.BodyText.Color) = (Fonts.Title, Color.White);
        return bubble.GameObject;
    }

    private static T Bubble<T>(string name, float width, float height, Plate plate, out Image frame) where T : EventBubble<T>
    {
        var top = Ui.MakeRect(name);
        top.SizeDelta = new(width, height);
        top.GameObject.Add<CanvasGroup>();
        frame = Ui.Image(top, Skin.Of(plate)).Named("Frame").Cover();
        frame.Kind = ImageKind.Sliced;
        var onward = Ui.Icon(frame, Sign.Down).Named("Onward").Place(Align.LowerRight, -28, 24, 26, 26);
        onward.Color = Skin.IsDark(plate) ? Skin.Yolk : Skin.Cobalt;
        var bubble = top.GameObject.Add<T>().Plays(Motions.ByFlag("open", true), always: true);
        (bubble.BubbleAnimator, bubble.Onward, bubble.AutoExpandWidth) = (top.Get<Animator>(), onward.Hidden().GameObject, false);
        bubble.FadeInTime = 0.1f;
        bubble.FadeOutTime = 0.08f;
        bubble.FadeOutInterval = 0;
        bubble.Interval = 0.022f;
        return bubble;
    }

    private static Label Words(Image frame, int size, Align align)
    {
        var words = Ui.Text(frame, align: align).Named("Words");
        words.Size = size;
        return words;
    }

    private static Label NamePlate(Image frame, float left)
    {
        var plate = Ui.Image(frame, Skin.Of(Plate.Title)).Place(Align.UpperLeft, left, 26, 250, 54);
        plate.Kind = ImageKind.Sliced;
        Ground.SetDark(plate, true);
        return Ui.Text(plate, look: TextLook.Name, align: Align.MiddleCenter).Cover(0, 0, 0, 6);
    }
}
