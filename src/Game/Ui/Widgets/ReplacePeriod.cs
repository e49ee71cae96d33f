/*
 * Keeps a sprite's name and the two ends of its period as text, copied unparsed. Deserialize
 * refuses null and then changes nothing.
 */
namespace VIDA;

public partial class ReplacePeriod
{
    public string mSpriteName;
    public string mBeginAt;
    public string mEndAt;

    public string SpriteName => mSpriteName;
    public string BeginAt => mBeginAt;
    public string EndAt => mEndAt;

    public bool Deserialize(JSON_ReplacePeriod? json)
    {
        if (json == null) return false;
        mSpriteName = json.sprite_name;
        mBeginAt = json.begin_at;
        mEndAt = json.end_at;
        return true;
    }
}
