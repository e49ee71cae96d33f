namespace VIDA;

/// <summary>One cell of a battle map.</summary>
public partial class Grid
{
    public const int DEFAULT_COST = 1;

    /// <summary>The step of a cell that the flood has not reached.</summary>
    public const byte NO_STEP = 127;

    public int x;
    public int y;
    public int height;
    public int cost = DEFAULT_COST;
    public byte step = NO_STEP;
    public string tile;
    public GeoParam? geo;

    /// <summary>Kinds of movement, a bit each, that may pass although the terrain forbids stopping.</summary>
    public int enter;

    public bool IsDisableStopped => geo is { DisableStopped: true };

    public bool IsEnter(eMovType mov_type) => (enter >> (int)mov_type & 1) != 0;
}
