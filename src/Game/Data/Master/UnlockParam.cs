namespace VIDA;

/// <summary>When a feature opens.</summary>
public partial class UnlockParam
{
    public string iname;
    public UnlockTargets UnlockTarget;
    public int PlayerLevel;
    public int VipRank;
    public string[]? ClearQuests;
    public string OverWriteQuestText;

    /// <summary>The record's name is the feature's. An unknown one is refused.</summary>
    public bool Deserialize(JSON_UnlockParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        if (!Enum.TryParse(iname, out UnlockTarget)) return false;
        PlayerLevel = json.lv;
        VipRank = json.vip;
        ClearQuests = json.quests;
        OverWriteQuestText = json.ow_qst_txt;
        return true;
    }

    /// <summary>What players call the feature when it opens. What has no name isn't announced: it has no door, or one that opens with another.</summary>
    public string? GetName() => LocalizedText.Get("sys.UNLOCK_" + iname.ToUpperInvariant(), out bool isNamed) is var name && isNamed ? name : null;

    public bool IsExistConds_ClearQuest() => ClearQuests != null && ClearQuests.Any(quest => !string.IsNullOrEmpty(quest));

    public override string ToString() =>
        $"[UnlockParam]iname: {iname},\tUnlockTarget: {UnlockTarget},\tPlayerLevel: {PlayerLevel},\t VipRank: {VipRank}";
}
