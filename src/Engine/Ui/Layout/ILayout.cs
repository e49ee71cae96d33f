namespace Engine;

/// <summary>Tells how large its rectangle would like to be. Of several on one object the one of highest priority counts.</summary>
public interface ILayoutSize
{
    /// <summary>Works out the widths; those of the children are known.</summary>
    void MeasureX();

    /// <summary>Works out the heights; all widths are final.</summary>
    void MeasureY();

    /// <summary>A negative number means: no opinion.</summary>
    Vector2 Min { get; }
    Vector2 Preferred { get; }

    /// <summary>Share of the room that is left over.</summary>
    Vector2 Flexible { get; }
    int Priority { get; }
}

/// <summary>Gives its children their places.</summary>
public interface ILayoutPlace
{
    void PlaceX();
    void PlaceY();
}

/// <summary>Sizes its own rectangle and leaves the children alone.</summary>
public interface ILayoutSelf : ILayoutPlace;
