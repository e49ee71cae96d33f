namespace VIDA;

/// <summary>A step in the size of the box that repeated quests fill, and its price.</summary>
public partial class AutoRepeatQuestBoxParam
{
    private int mSize;
    private int mCoin;

    public int Size => mSize;
    public int Coin => mCoin;

    public void Deserialize(JSON_AutoRepeatQuestBoxParam? json)
    {
        if (json == null) return;
        mSize = json.size;
        mCoin = json.coin;
    }

    public static void Deserialize(ref AutoRepeatQuestBoxParam[]? ref_params, JSON_AutoRepeatQuestBoxParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row));
}
