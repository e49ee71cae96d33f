namespace Engine;

/// <summary>Mouse and keyboard in the hands of a test or a scripted road.</summary>
public sealed class ScriptedDevices : DeviceSource
{
    private readonly List<Stroke> strokes = [];

    public Vector2 Position { get; set; }
    public Vector2 Wheel { get; set; }
    public bool Back { get; set; }
    public Vector2 Arrows { get; set; }
    public bool[] Held { get; } = new bool[3];

    public void Type(string text) => strokes.AddRange(text.Select(static c => new Stroke(c)));

    public void Type(EditKey key, bool shift = false) => strokes.Add(new Stroke('\0', key, shift));

    public override void Read(DeviceState state)
    {
        (state.Position, state.Wheel, state.Arrows) = (Position, Wheel, Arrows);
        Held.CopyTo(state.Held, 0);
        state.Typed.AddRange(strokes);
        strokes.Clear();
        state.Back = Back;
        (Wheel, Back) = (default, false);
    }
}
