namespace VIDA;

/// <summary>How a thing on the map breaks, and who hits or sees it.</summary>
public sealed partial class MapBreakObj
{
    public int clash_type;
    public int ai_type;
    public int side_type;
    public int ray_type;
    public int is_ui = 1;
    public int max_hp;

    /// <summary>HP at which it looks more broken.</summary>
    public int[]? rest_hps;

    public MapBreakObj Clone()
    {
        var copy = (MapBreakObj)MemberwiseClone();
        copy.rest_hps = rest_hps is null ? null : [.. rest_hps];
        return copy;
    }
}
