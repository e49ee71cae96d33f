using Content.Home;

namespace Content.Guide;

/// <summary>What the guide lays over the screen.</summary>
internal static class Layers
{
    /// <summary>A global event: the player has sent the guide away.</summary>
    public const string SentAway = "GUIDE_SENT_AWAY";

    /// <summary>Masks that leave only "Attack" free, and only what confirms the blow.</summary>
    public const string InReach = "UI/TutMask", Forecast = "UI/TutMaskForecast";

    private const float Far = 3000;

    [Tree(UlmyHighlightObject.Path)]
    private static GameObject Guide()
    {
        var top = new GameObject("Guide", typeof(Canvas), typeof(Raycaster));
        Rooms.GoesOnLeaving(top);
        var guide = top.Add<UlmyHighlightObject>();
        (guide.GuidePortrait, guide.GuideName) = (UlmyHighlightObject.Guide, "guide.NAME");
        guide.shadowTop = Shadow();
        guide.shadowRight = Shadow();
        guide.shadowLeft = Shadow();
        guide.shadowBottom = Shadow();
        guide.darkness = Darkness(top);
        guide.blockAll = Catching(top, Color.Clear).Named("Blocker").Cover().GameObject;
        guide.highlightArrow = Arrow(top, Align.LowerCenter);

        var plate = Ui.Panel(top, Plate.Window, 0).Named("Bubble").Place(Align.LowerLeft, 20, 20, 680, 196);
        plate.RaycastTarget = true;
        var bubble = guide.dialogBubble = plate.GameObject.Add<EventDialogBubble>();
        bubble.FadeInTime = 0.1f;
        bubble.FadeOutTime = 0.05f;
        bubble.FadeOutInterval = 0;
        bubble.AutoExpandWidth = false;
        bubble.PortraitFront = Ui.Picture(plate).Named("Face").Place(Align.MiddleLeft, 16, 4, 156, 156);
        bubble.NameText = Ui.Text(plate, "", TextLook.Name).Place(Align.UpperLeft, 186, -16, 300, 32);
        bubble.BodyText = guide.portraitText = Ui.Text(plate, "", TextLook.Body, Align.UpperLeft).Cover(186, 52, 28, 64);
        guide.noPortraitText = Ui.Text(plate, "", TextLook.Body, Align.UpperLeft).Cover(28, 24, 28, 64).Hidden();
        guide.nextButton = Ui.Button(plate, "Go on", ButtonKind.Yolk, ButtonSize.Small).Place(Align.LowerRight, -22, 22, 120, 40);
        guide.nextButton.GameObject.Add<KeyPress>().TakesSpace = true; // as in a story
        Ui.Button(plate, "I know my way", size: ButtonSize.Small).Named("SkipGuide").Place(Align.LowerLeft, 186, 22, 170, 40).Click("GUIDE_SKIP");
        top.Event("GUIDE_SKIP").Link(Lesson.Note(top, Topic.Skipped), FlowNode_SetTutorialFlag.PIN_ID_SET)
            .Link(FlowNode_SetTutorialFlag.PIN_ID_NOUPDATE, top.Raising(SentAway))
            .Link(top.Node<FlowNode_DestroyObject>(n => n.Target = top));
        return top;

        RectTransform Shadow() => (RectTransform)Catching(top, Color.Clear).Named("Shadow").Cover().Transform;
    }

    [Tree(InReach)]
    private static GameObject AsksToAttack() => Mask("guide.IN_REACH");

    [Tree(Forecast)]
    private static GameObject AsksToStrike() => Mask("guide.FORECAST");

    /// <summary>While it lies over the screen, the guide himself can't speak: so it says what to do.</summary>
    private static GameObject Mask(string words)
    {
        var top = new GameObject("TutMask", typeof(Canvas), typeof(Raycaster));
        top.Get<Canvas>()!.SortingOrder = 50;
        var mask = Ui.Make<TutorialMask>(top, "Mask").Cover();
        mask.mDarkness = Darkness(mask);
        mask.mEnableArea = Area(mask).Named("Hole").Place(Align.MiddleCenter, 0, 0, 100, 100);
        var hole = mask.mMask = (RectTransform)mask.mEnableArea.Transform;
        mask.mDisableAreas =
        [
            Beside(new(0, 1), new(1, 1), new(-Far, 0), new(Far, Far)), Beside(new(0, 0), new(1, 0), new(-Far, -Far), new(Far, 0)),
            Beside(new(0, 0), new(0, 1), new(-Far, 0), default), Beside(new(1, 0), new(1, 1), default, new(Far, 0)),
        ];
        var arrow = Arrow(hole, Align.UpperCenter);
        arrow.AnchoredPosition = default;
        mask.mArrow = arrow.GameObject;
        var note = Ui.Panel(hole, Plate.Card, 12).Named("Note").Place(Align.UpperRight, 0, 70, 280, 60);
        note.RaycastTarget = false;
        (mask.mTextRoot, mask.mText) = (note.GameObject, Ui.Text(note, "", TextLook.Strong, Align.MiddleCenter));
        mask.Local(TutorialMask.DESTROY_MASK_EVENT_NAME).Link(mask.Node<FlowNode_DestroyObject>(n => n.Target = top));
        var plate = Ui.Panel(top, Plate.Window, 0).Named("Bubble").Place(Align.UpperLeft, 20, -100, 680, 176);
        Ui.Picture(plate, Ref.To<Texture2D>(UlmyHighlightObject.Guide)).Named("Face").Place(Align.MiddleLeft, 16, 4, 156, 156);
        Ui.Text(plate, "guide.NAME", TextLook.Name).Place(Align.UpperLeft, 186, -16, 300, 32);
        Ui.Text(plate, words, TextLook.Body, Align.UpperLeft).Cover(186, 52, 28, 24);
        return top;

        Button Beside(Vector2 from, Vector2 to, Vector2 min, Vector2 max)
        {
            var area = Area(hole).Named("Shadow").Cover();
            var rect = (RectTransform)area.Transform;
            (rect.AnchorMin, rect.AnchorMax) = (from, to);
            (rect.OffsetMin, rect.OffsetMax) = (min, max);
            return area;
        }
    }

    private static Image Catching(EngineObject parent, Color color)
    {
        var image = Ui.Image(parent, color);
        image.RaycastTarget = true;
        return image;
    }

    private static Spotlight Darkness(EngineObject parent)
    {
        var darkness = Ui.Make<Spotlight>(parent, "Darkness").Cover();
        (darkness.Color, darkness.RaycastTarget) = (Skin.Ink with { A = 0.6f }, false);
        return darkness;
    }

    private static Button Area(EngineObject parent)
    {
        var button = Catching(parent, Color.Clear).GameObject.Add<Button>();
        button.Look = ControlLook.None;
        return button;
    }

    /// <summary>Points down, with its tip at its pivot.</summary>
    private static RectTransform Arrow(EngineObject parent, Align at)
    {
        var arrow = Ui.Icon(parent, Sign.Down, 64).Named("Arrow").Place(at, 0, 0, 64, 64);
        (arrow.Color, arrow.RaycastTarget) = (Skin.Yolk, false);
        var rect = (RectTransform)arrow.Transform;
        rect.Pivot = new(0.5f, 0);
        return rect;
    }
}
