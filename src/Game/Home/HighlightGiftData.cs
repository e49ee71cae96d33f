namespace VIDA;

public partial class HighlightGiftData
{
    public HighlightGiftType type;
    public string item;
    public int num;

    public void Deserialize(JSON_HighlightGiftData? json)
    {
        if (json == null) return;
        type = (HighlightGiftType)json.type;
        item = json.item;
        num = json.num;
    }
}
