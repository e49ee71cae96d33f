namespace Engine;

/// <summary>The way in which a slider or scrollbar grows.</summary>
public enum Direction
{
    LeftToRight = 0,
    RightToLeft = 1,
    BottomToTop = 2,
    TopToBottom = 3,
}
