namespace Engine;

/// <summary>Fades an object: its group if it has one, else its graphic.</summary>
public sealed class AlphaTrack : Track
{
    public override int Width => 1;

    public override void Write(GameObject target, ReadOnlySpan<float> value)
    {
        if (target.Get<CanvasGroup>() is { } group) group.Alpha = value[0];
        else if (target.Get<Graphic>() is { } graphic) graphic.Color = graphic.Color with { A = value[0] };
    }
}

public sealed class ColorTrack : Track
{
    public override int Width => 4;

    public override void Write(GameObject target, ReadOnlySpan<float> value)
    {
        if (target.Get<Graphic>() is { } graphic) graphic.Color = new(value[0], value[1], value[2], value[3]);
    }
}

/// <summary>Moves a rectangle away from its place, wherever layout or code put that.</summary>
public sealed class OffsetTrack : Track
{
    public override int Width => 2;

    public override void Write(GameObject target, ReadOnlySpan<float> value)
    {
        if (target.Transform is RectTransform rect) rect.Shift = new(value[0], value[1]);
    }
}

/// <summary>Scales a rectangle evenly.</summary>
public sealed class ZoomTrack : Track
{
    public override int Width => 1;

    public override void Write(GameObject target, ReadOnlySpan<float> value) =>
        target.Transform.LocalScale = new(value[0], value[0], 1);
}

/// <summary>Turns an object in the plane of the picture; in degrees, so that it can go round more than once.</summary>
public sealed class TurnTrack : Track
{
    public override int Width => 1;

    public override void Write(GameObject target, ReadOnlySpan<float> value) =>
        target.Transform.LocalRotation = Angles.Euler(0, 0, value[0]);
}

/// <summary>Switches an object on above one half.</summary>
public sealed class ActiveTrack : Track
{
    public override int Width => 1;

    public override void Write(GameObject target, ReadOnlySpan<float> value) => target.SetActive(value[0] > 0.5f);
}
