namespace Engine;

/// <summary>How a control looks at the moment.</summary>
public enum ControlState
{
    Normal = 0,
    Highlighted = 1,
    Pressed = 2,
    Selected = 3,
    Disabled = 4,
}

/// <summary>What a control changes to show its state.</summary>
public enum ControlLook
{
    None = 0,
    Tint = 1,
    Sprite = 2,

    /// <summary>The animator beside it gets a trigger named after the state.</summary>
    Motion = 3,

    /// <summary>All that lies on it grows lighter under the mouse, and sinks while it is pressed.</summary>
    Light = 4,
}

/// <summary>Tints of the states.</summary>
[Serializable]
public record struct ControlColors
{
    public Color Normal, Highlighted, Pressed, Selected, Disabled;

    /// <summary>Multiplies all of them.</summary>
    public float Factor;
    public float FadeTime;

    public ControlColors()
    {
        Normal = Highlighted = Selected = Color.White;
        Pressed = new(0.78f, 0.78f, 0.78f);
        Disabled = new(0.78f, 0.78f, 0.78f, 0.5f);
        Factor = 1;
        FadeTime = 0.1f;
    }

    public readonly Color Of(ControlState state) => (state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => Normal,
    }) * Factor;
}

/// <summary>Sprites that replace the ordinary one; absent ones don't.</summary>
[Serializable]
public record struct ControlSprites
{
    public Sprite? Highlighted, Pressed, Selected, Disabled;

    public readonly Sprite? Of(ControlState state) => state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => null,
    };
}
