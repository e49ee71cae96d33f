namespace VIDA;

// The player of the authoring tool, which can play without a server. Its store keeps nothing in the game, so saving has nothing
// to do here, and loading leaves an empty player.
public partial class PlayerData
{
    public void InitPlayerPrefs()
    {
    }

    public void SavePlayerPrefs() => EditorPlayerPrefs.Flush();

    public void LoadPlayerPrefs()
    {
        if (string.IsNullOrEmpty(mCuid))
        {
            (mCuid, mName, mLv) = ("1", "ORVANE", CalcLevel());
            UpdateUnlocks();
        }
        if (Master.GetPlayerParam(mLv) is { } level) (mUnitCap, mStamina.valMax) = (level.ucap, level.pt);
        (mStamina.valRecover, mStamina.interval) = (Fix.StaminaRecoveryVal, Fix.StaminaRecoverySec);
        (mCaveStamina.valMax, mCaveStamina.valRecover, mCaveStamina.interval) = (Fix.CaveStaminaMax, Fix.CaveStaminaRecoveryVal, Fix.CaveStaminaRecoverySec);
        (mAbilityRankUpCount.valMax, mAbilityRankUpCount.valRecover, mAbilityRankUpCount.interval) =
            (Fix.AbilityRankUpCountMax, Fix.AbilityRankUpCountRecoveryVal, Fix.AbilityRankUpCountRecoverySec);
        ClearUnits();
        ClearItems();
        foreach (var party in mPartys) party.Deserialize(new Json_Party { units = [] });
    }

    public long GenerateUnitUniqueID() => (mUnits?.Select(static unit => unit.UniqueID).DefaultIfEmpty().Max() ?? 0) + 1;
}
