using Jx;

namespace VIDA;

/// <summary>A row of the small tables that say what decorates a door at home, and when. Each kind of decoration reads the members that it knows.</summary>
public class JSON_AppealMaster
{
    public Fields fields;

    /// <summary>The rows that count now, in the table's order. None if the table can't be read.</summary>
    public static Fields[] Active(string path)
    {
        if (AssetManager.LoadTextData(path) is not { Length: > 0 } text) return [];
        try
        {
            var now = TimeManager.ServerTime;
            return [.. (JSONParser.parseJSONArray<JSON_AppealMaster>(text) ?? throw new InvalidJSONException()).Select(static row => row!.fields)
                .Where(row => Date(row.start_at) <= now && now < Date(row.end_at))];
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return [];
        }

        static DateTime Date(string text) => MasterDate.TryParse(text, out var date) ? date : throw new FormatException($"{text} is no date.");
    }

    public class Fields
    {
        public string appeal_id, start_at, end_at, before_img_id, after_img_id;
        public int flag_new, priority, type;
        public float position_chara, position_text;
    }
}

public class AppealSprites : DataAsset
{
    public Item[] Items = [];

    public Sprite? GetSprite(string? id) => Array.Find(Items, item => item.ID == id).Sprite;

    [Serializable]
    public struct Item
    {
        public string ID;
        public Sprite? Sprite;
    }
}

/// <summary>Somebody with a balloon at each side.</summary>
public class AppealBallonSprites : DataAsset
{
    public Item[] Items = [];

    public Item Find(string? id) => Array.Find(Items, item => item.ID == id);

    [Serializable]
    public struct Item
    {
        public string ID;
        public Sprite? CharSprite, TextLSprite, TextRSprite;
    }
}
