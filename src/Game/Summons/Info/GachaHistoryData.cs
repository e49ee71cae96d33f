namespace VIDA;

/// <summary>One result of an earlier summon.</summary>
public class GachaHistoryData
{
    /// <summary>The thing itself, as it was shown then.</summary>
    public GachaDropData Drop { get; } = new();

    public GachaDropData.Type type => Drop.type;

    public bool isNew => Drop.isNew;

    public bool isDisassembly => Drop.IsDisassemble;

    /// <summary>A unit that was there already, and came as shards.</summary>
    public bool isConvert { get; private set; }

    public bool Deserialize(Json_GachaHistoryItem? json)
    {
        if (json?.itype is not ("item" or "unit" or "artifact" or "concept_card")) return false;
        isConvert = json.convert_piece == 1;
        var info = new Json_DropInfo
        {
            type = json.itype, iname = json.iname, num = json.num, rare = json.rare, is_new = json.is_new, is_disassemble = json.is_disassemble,
        };
        if (!Drop.Deserialize(info)) return false;
        if (isConvert) Drop.unitOrigin = Drop.PieceUnit;
        return true;
    }
}

/// <summary>One row of the history.</summary>
public sealed record GachaHistoryItemData(GachaHistoryData[] historys, string gachaTitle, long drop_at)
{
    public DateTime GetDropAt() => GameUtility.UnixtimeToLocalTime(drop_at);
}
