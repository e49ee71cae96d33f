namespace Engine;

/// <summary>The part of a vector along one of two directions. An index that is only known at run time can't be compiled ahead.</summary>
public static class Axes
{
    public static float Along(this Vector2 v, bool across) => across ? v.X : v.Y;

    public static Vector2 WithAlong(this Vector2 v, bool across, float value) => across ? v with { X = value } : v with { Y = value };
}
