namespace VIDA;

public partial class HighlightGift
{
    public string iname;
    public string message;
    public HighlightGiftData[] gifts;

    public void Deserialize(JSON_HighlightGift? json)
    {
        if (json == null) return;
        iname = json.iname;
        message = json.message;
        gifts = MasterRows.Each<HighlightGiftData, JSON_HighlightGiftData>(json.gifts, (gift, row) => gift.Deserialize(row));
    }
}
