namespace Engine;

public enum TouchPhase
{
    Began = 0,
    Moved = 1,
    Stationary = 2,
    Ended = 3,
    Canceled = 4,
}

/// <summary>A finger on the screen; a held mouse button counts as one.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Delta);

/// <summary>Mouse and keyboard as they are in this frame.</summary>
public static class DeviceInput
{
    public const int Buttons = 3;

    private static readonly List<Touch> TouchList = [];
    private static readonly bool[] Before = new bool[Buttons];
    private static DeviceState state = new();
    private static bool muted;

    /// <summary>Where input comes from; null when there is no window.</summary>
    public static DeviceSource? Source { get; set; }

    /// <summary>The pointer in units of the picture, from its lower left corner.</summary>
    public static Vector2 Position => state.Position;

    /// <summary>Movement of the pointer since the last frame.</summary>
    public static Vector2 Delta { get; private set; }

    public static Vector2 Wheel => muted ? default : state.Wheel;

    /// <summary>The key that leads back (Escape) went down.</summary>
    public static bool Back => !muted && state.Back;

    /// <summary>Where the held arrow keys point: up and right are positive, and it is 1 long at most.</summary>
    public static Vector2 Arrows => muted ? default : state.Arrows;

    /// <summary>Any button or key went down.</summary>
    public static bool AnyDown => !muted && (state.Back || state.Typed.Count > 0 || Down(0) || Down(1) || Down(2));

    public static bool AnyHeld => Held(0) || Held(1) || Held(2);

    /// <summary>Characters and editing keys, in order.</summary>
    public static IReadOnlyList<Stroke> Typed => muted ? [] : state.Typed;

    public static IReadOnlyList<Touch> Touches => TouchList;

    public static bool Down(int button) => !muted && state.Held[button] && !Before[button];

    public static bool Held(int button) => !muted && state.Held[button];

    public static bool Up(int button) => !muted && !state.Held[button] && Before[button];

    /// <summary>Makes everything look untouched for the rest of the frame.</summary>
    public static void Reset()
    {
        muted = true;
        TouchList.Clear();
    }

    internal static void Read()
    {
        muted = false;
        state.Held.CopyTo(Before, 0);
        var last = state.Position;
        state.Wheel = state.Arrows = default;
        state.Back = false;
        state.Typed.Clear();
        Source?.Read(state);
        Delta = state.Position - last;
        TouchList.Clear();
        bool held = state.Held.Contains(true), was = Before.Contains(true);
        if (!held && !was) return;
        var phase = !held ? TouchPhase.Ended : !was ? TouchPhase.Began : Delta == default ? TouchPhase.Stationary : TouchPhase.Moved;
        TouchList.Add(new Touch(0, phase, state.Position, was ? Delta : default));
    }

    internal static void Forget()
    {
        Source = null;
        state = new DeviceState();
        Array.Clear(Before);
        Delta = default;
        Reset();
    }
}
