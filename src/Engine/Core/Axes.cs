namespace Engine;

/// <summary>The part of a vector along one of two directions. An index that is only known at run time can't be compiled ahead.</summary>
public static class Axes
{
    extension(Vector2 v)
    {
        public float Along(bool across) => across ? v.X : v.Y;

        public Vector2 WithAlong(bool across, float value) => across ? v with { X = value } : v with { Y = value };
    }
}
