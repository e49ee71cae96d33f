using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Window;

/// <summary>Mouse and keyboard of the window. Positions leave out the bands beside the picture.</summary>
internal sealed class WindowDevices : DeviceSource
{
    private static readonly (KeyboardKey Key, EditKey Edit)[] EditKeys =
    [
        (KeyboardKey.Backspace, EditKey.Backspace), (KeyboardKey.Delete, EditKey.Delete),
        (KeyboardKey.Left, EditKey.Left), (KeyboardKey.Right, EditKey.Right),
        (KeyboardKey.Up, EditKey.Up), (KeyboardKey.Down, EditKey.Down),
        (KeyboardKey.Home, EditKey.Home), (KeyboardKey.End, EditKey.End),
        (KeyboardKey.Enter, EditKey.Enter), (KeyboardKey.KpEnter, EditKey.Enter), (KeyboardKey.Tab, EditKey.Tab),
    ];

    private static readonly (KeyboardKey Key, EditKey Edit)[] Commands =
    [
        (KeyboardKey.A, EditKey.SelectAll), (KeyboardKey.C, EditKey.Copy), (KeyboardKey.X, EditKey.Cut), (KeyboardKey.V, EditKey.Paste),
    ];

    private readonly QuickClicks quickClicks = new();
    private readonly List<KeyboardKey> struck = [];

    // Keys are named by their place on an English keyboard. Typing shows where other keyboards have their letters.
    private readonly Dictionary<KeyboardKey, KeyboardKey> places = [];

    private bool hasSwitched;

    /// <summary>Whether the player wants the window to fill the screen, or no longer to do so. Each wish is told once.</summary>
    public bool TakeScreenSwitch() => hasSwitched && !(hasSwitched = false);

    public override void Read(DeviceState state)
    {
        var window = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        float scale = MathF.Min(window.X / Viewport.Width, window.Y / Viewport.Height);
        if (scale > 0)
        {
            var place = (Raylib.GetMousePosition() - window / 2) / scale;
            state.Position = new Vector2(place.X, -place.Y) + Viewport.Size / 2;
        }
        state.Wheel = Raylib.GetMouseWheelMoveV();
        state.Held[0] = quickClicks.Happened() || Raylib.IsMouseButtonDown(MouseButton.Left);
        state.Held[1] = Raylib.IsMouseButtonDown(MouseButton.Right);
        state.Held[2] = Raylib.IsMouseButtonDown(MouseButton.Middle);

        // The queue also knows keys that went down and up again within one frame.
        struck.Clear();
        for (int key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed()) struck.Add((KeyboardKey)key);
        hasSwitched |= struck.Contains(KeyboardKey.F11) || HoldsAlt && struck.Contains(KeyboardKey.Enter);
        state.Back = struck.Contains(KeyboardKey.Escape);
        state.Arrows = Arrows();
        ReadKeys(state.Typed);
    }

    private static Vector2 Arrows()
    {
        var way = new Vector2(Axis(KeyboardKey.Right, KeyboardKey.Left), Axis(KeyboardKey.Up, KeyboardKey.Down));
        return way == default ? default : Vector2.Normalize(way);

        static float Axis(KeyboardKey plus, KeyboardKey minus) => (Raylib.IsKeyDown(plus) ? 1 : 0) - (Raylib.IsKeyDown(minus) ? 1 : 0);
    }

    private void ReadKeys(List<Stroke> typed)
    {
        for (int code = Raylib.GetCharPressed(); code != 0; code = Raylib.GetCharPressed())
        {
            foreach (char c in char.ConvertFromUtf32(code)) typed.Add(new Stroke(c));
            if (struck.Count == 1 && code < 128 && char.IsAsciiLetter((char)code)) places[(KeyboardKey)char.ToUpperInvariant((char)code)] = struck[0];
        }

        bool shift = Held(KeyboardKey.LeftShift, KeyboardKey.RightShift);
        Add(EditKeys);
        if (Held(KeyboardKey.LeftControl, KeyboardKey.RightControl) || Held(KeyboardKey.LeftSuper, KeyboardKey.RightSuper)) Add(Commands);

        void Add((KeyboardKey Key, EditKey Edit)[] keys)
        {
            foreach (var (name, edit) in keys)
            {
                if (edit == EditKey.Enter && HoldsAlt) continue; // that fills the screen
                var key = places.GetValueOrDefault(name, name);
                int times = CollectionsMarshal.AsSpan(struck).Count(key) + (Raylib.IsKeyPressedRepeat(key) ? 1 : 0);
                for (; times > 0; times--) typed.Add(new Stroke('\0', edit, shift));
            }
        }
    }

    private bool HoldsAlt => Held(KeyboardKey.LeftAlt, KeyboardKey.LeftAlt); // the other one writes more signs

    private bool Held(KeyboardKey left, KeyboardKey right) =>
        Raylib.IsKeyDown(left) || Raylib.IsKeyDown(right) || struck.Contains(left) || struck.Contains(right);
}
