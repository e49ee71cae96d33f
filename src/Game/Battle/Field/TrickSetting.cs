namespace VIDA;

/// <summary>A trap that the map itself lays.</summary>
public sealed class TrickSetting(JSON_MapTrick json)
{
    public readonly string mId = json.id;
    public readonly int mGx = json.gx;
    public readonly int mGy = json.gy;
    public readonly string mTag = json.tag;
}
