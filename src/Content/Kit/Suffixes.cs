namespace Content.Kit;

/// <summary>What can be said of anything that the vocabulary made; each answers the thing itself.</summary>
public static class Suffixes
{
    public static T Named<T>(this T c, string name) where T : Component
    {
        c.GameObject.Name = name;
        return c;
    }

    public static T Hidden<T>(this T c) where T : Component
    {
        c.GameObject.SetActive(false);
        return c;
    }

    /// <summary>Long words get smaller rather than leave their place.</summary>
    public static void Fits(this Label label, int size, int smallest = 12)
    {
        label.Size = size;
        label.BestFit = true;
        label.MinSize = smallest;
        label.MaxSize = size;
    }

    /// <summary>White words get a rim of ink where something bright lies behind them.</summary>
    public static Label BeforeSky(this Label words)
    {
        words.Outline = new Outline(Skin.Ink, 5);
        return words;
    }

    /// <summary>Lets code find the thing by a key, in the list of values on the screen or row around it.</summary>
    public static T Key<T>(this T c, string key) where T : Component
    {
        var top = c.Transform;
        while (top.Parent is { } parent) top = parent;
        var values = c.Transform.Parent?.GameObject.InParents<SerializeValueBehaviour>(inactive: true) ??
                     top.GameObject.Add<SerializeValueBehaviour>();
        if (c is Label label) values.m_List.AddField(key, label); // so that code can write it
        else values.m_List.AddField(key, c.GameObject);
        return c;
    }

    /// <summary>Makes the thing known to the whole program by an id.</summary>
    public static T Id<T>(this T c, string id) where T : Component
    {
        c.GameObject.Add<GameObjectID>().ID = id;
        return c;
    }

    /// <summary>Asks the container for a size; a side that is left out follows the content.</summary>
    public static T Size<T>(this T c, float width = -1, float height = -1) where T : Component
    {
        var element = ElementOf(c);
        if (width >= 0) (element.MinWidth, element.PreferredWidth, element.FlexibleWidth) = (width, width, 0);
        if (height >= 0) (element.MinHeight, element.PreferredHeight, element.FlexibleHeight) = (height, height, 0);
        return c;
    }

    /// <summary>How tall a window is in which something has a place of its own or fills any room, like a figure. All others are as tall as what they hold.</summary>
    public static T Tall<T>(this T window, float height) where T : Component
    {
        var frame = (RectTransform)window.Transform.Find("Frame")!;
        frame.SizeDelta = frame.SizeDelta with { Y = height };
        return window;
    }

    /// <summary>How tall a window always is whose tabs show lists of different lengths, so that the tabs stay under the mouse.</summary>
    public static T KeepsHeight<T>(this T window, float height = 640) where T : Component
    {
        var frame = window.Transform.Find("Frame")!.Get<ContentHeight>()!;
        (frame.Least, frame.Most) = (height, height);
        return window.Tall(height);
    }

    /// <summary>Fits a window around tiles of a fixed size. All others have one of the three widths.</summary>
    public static T Framed<T>(this T window, float width) where T : Component
    {
        var frame = (RectTransform)window.Transform.Find("Frame")!;
        frame.SizeDelta = frame.SizeDelta with { X = width };
        return window;
    }

    /// <summary>Takes a share of the room that is left over.</summary>
    public static T Grow<T>(this T c, float width = 1, float height = 0) where T : Component
    {
        var element = ElementOf(c);
        if (width > 0) element.FlexibleWidth = width;
        if (height > 0) element.FlexibleHeight = height;
        return c;
    }

    /// <summary>Takes its share of a line's width and all its height, however much it holds.</summary>
    public static T Share<T>(this T c, float width = 1) where T : Component
    {
        var element = ElementOf(c);
        element.MinWidth = 0;
        element.PreferredWidth = 0;
        element.FlexibleWidth = width;
        element.FlexibleHeight = 1;
        return c;
    }

    /// <summary>
    /// Puts a thing at a distance from a corner, an edge or the middle of its parent, whatever layout is there. Right and up are
    /// positive.
    /// </summary>
    public static T Place<T>(this T c, Align anchor, float x, float y, float width, float height) where T : Component
    {
        var rect = (RectTransform)c.Transform;
        var corner = new Vector2((int)anchor % 3, 2 - (int)anchor / 3) / 2;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (corner, corner, corner);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(width, height));
        ElementOf(c).IgnoreLayout = true;
        return c;
    }

    /// <summary>Covers the parent but for a margin at each side, whatever layout is there.</summary>
    public static T Cover<T>(this T c, float left = 0, float top = 0, float right = 0, float bottom = 0) where T : Component
    {
        Ui.Stretch((RectTransform)c.Transform, left, top, right, bottom);
        ElementOf(c).IgnoreLayout = true;
        return c;
    }

    /// <summary>Stands behind the title of a screen, however long that is in the player's language.</summary>
    public static T BesideTitle<T>(this T c, Component screen) where T : Component
    {
        var top = screen.Transform;
        if (top.Find("Head") is not { } head)
        {
            var title = top.Find("Title")!;
            head = Ui.Line(screen, 16).Named("Head").Transform;
            head.SetParent(top, false);
            head.Place(Align.UpperLeft, ((RectTransform)title).AnchoredPosition.X, -14, 700, 46);
            title.SetParent(head, false);
            ElementOf(title).IgnoreLayout = false;
        }
        c.Transform.SetParent(head, false);
        return c;
    }

    /// <summary>
    /// Has the thing show a value of the game: a text writes it, a gauge fills, a picture of several changes, others appear or hide.
    /// Until the value is known, a text shows what it was made with.
    /// </summary>
    /// <param name="instance">Which of several such things, as far as the value knows the difference.</param>
    public static T Shows<T>(this T c, ParameterTypes value, int index = 0, Enum? instance = null, params GameObject[] others) where T : Component
    {
        var parameter = c.GameObject.Add<GameParameter>();
        (parameter.ParameterType, parameter.Index, parameter.SerializeGameObject) = (value, index, others);
        if (instance is not null) parameter.InstanceType = Convert.ToInt32(instance, null);
        return c;
    }

    /// <summary>Raises an event that graphs hear, under a name that the whole program shares.</summary>
    public static T Click<T>(this T c, string eventName, UiEventKind on = UiEventKind.PointerClick) where T : Component
    {
        var events = c.GameObject.Get<ButtonEvent>() ?? c.GameObject.Add<ButtonEvent>();
        events.events.Add(new ButtonEvent.Event { eventName = eventName, trigger = (int)on });
        if (c.InParents<ScrollView>(inactive: true) is not { } list) return c;
        events.syncEvent = list.GameObject; // it takes the list's drags
        events.SetFlag(ButtonEvent.Flag.DRAGMOVELOCK); // and moves along under the finger, which then means no tap
        return c;
    }

    /// <summary>Calls a method of the screen.</summary>
    public static T Click<T>(this T button, Action method) where T : Button
    {
        button.Clicked.Bind(method);
        return button;
    }

    public static T Click<T, TValue>(this T button, Action<TValue> method, TValue value) where T : Button
    {
        button.Clicked.Bind(method, value);
        return button;
    }

    /// <summary>Lets a slot be tapped, with all that lies on it by now.</summary>
    public static GenericSlot Pressed(this GenericSlot slot)
    {
        slot.SelectButton = Ui.Press(slot);
        return slot;
    }

    /// <summary>One of several small buttons of which the chosen one can't be pressed: it is bright instead of grey.</summary>
    public static T BrightWhenOff<T>(this T button) where T : Selectable
    {
        button.Sprites = button.Sprites with { Disabled = Skin.Piece("small_yolk") };
        button.FaceOff = Color.White;
        return button;
    }

    /// <summary>Gives it a second look, which code can put on: <see cref="OtherLook"/>.</summary>
    public static T Or<T>(this T button, ButtonKind kind, ButtonSize size = ButtonSize.Normal) where T : Selectable
    {
        var look = button.GameObject.Add<OtherLook>();
        (look.Tile, look.Pressed) = Skin.TilesOf(kind, size);
        look.Words = Skin.IsDark(kind) ? Color.White : Skin.Ink;
        return button;
    }

    /// <summary>Escape presses this button. So does Enter, where going on is all that it means.</summary>
    public static T GoesBack<T>(this T button) where T : Selectable
    {
        button.GameObject.Add<BackHandler>();
        if (button is VIDA_Button { ClickSound: (int)SystemSound.ECue.OK }) button.GameObject.Add<KeyPress>();
        return button;
    }

    /// <param name="always">It plays also while the game's time stands still.</param>
    public static T Plays<T>(this T c, MotionGraph motion, bool always = false) where T : Component
    {
        var animator = c.GameObject.Get<Animator>() ?? c.GameObject.Add<Animator>();
        (animator.Graph, animator.Unscaled) = (motion, always);
        return c;
    }

    private static LayoutElement ElementOf(Component c) => c.GameObject.Get<LayoutElement>() ?? c.GameObject.Add<LayoutElement>();
}
