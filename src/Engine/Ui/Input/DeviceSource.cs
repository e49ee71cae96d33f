namespace Engine;

/// <summary>Keys that change a text rather than add to it.</summary>
public enum EditKey
{
    None,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Enter,
    Tab,
    SelectAll,
    Copy,
    Cut,
    Paste,
}

/// <summary>One typed character or editing key; holding a key repeats it.</summary>
public readonly record struct Stroke(char Character, EditKey Key = EditKey.None, bool Shift = false);

/// <summary>What the devices say in one frame.</summary>
public sealed class DeviceState
{
    /// <summary>In units of the picture, from its lower left corner.</summary>
    public Vector2 Position;

    /// <summary>Notches; up and right are positive.</summary>
    public Vector2 Wheel;

    /// <summary>Left, right and middle button.</summary>
    public readonly bool[] Held = new bool[DeviceInput.Buttons];
    public bool Back;

    /// <summary>Where the held arrow keys point, 1 at most.</summary>
    public Vector2 Arrows;
    public readonly List<Stroke> Typed = [];
}

/// <summary>Reads mouse and keyboard: those of the window, or a script.</summary>
public abstract class DeviceSource
{
    /// <summary>Fills in this frame's state. Position and held buttons keep their last values, the rest comes empty.</summary>
    public abstract void Read(DeviceState state);
}
