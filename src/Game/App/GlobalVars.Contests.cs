/*
 * Carries the chosen opponent, raid boss and guild battle node between screens, along with flags
 * about rewards. The flags marked ResetOnLogin go back to false when those values are reset; the
 * IDs, rounds and HP aren't marked and keep their last value until somebody sets them or calls
 * their Reset.
 */
namespace VIDA;

// Arena, duel, raids and guilds.
public static partial class GlobalVars
{
    public static GlobalVar<DuelPlayerData?> SelectedDuelPlayer = new();
    public static int RaidNum;
    /// <summary>
    /// Reset brings back -1, not 0, so test for an unset ID against -1.
    /// </summary>
    public static GlobalVar<int> CurrentRaidBossId = new(-1);
    public static GlobalVar<string?> CurrentWorldRaidIname = new("");
    public static GlobalVar<string?> CurrentRaidBossIname = new("");
    public static GlobalVar<int> CurrentRaidRound = new(-1);
    public static GlobalVar<int> CurrentRaidBossHP = new(-1);
    /// <summary>
    /// A long, unlike CurrentRaidBossHP: values above 2,147,483,647 don't fit in that one.
    /// </summary>
    public static GlobalVar<long> CurrentWorldRaidBossHP = new(-1);
    public static GlobalVar<int> CurrentGuildRaidTurnRemain = new();
    public static GlobalVar<int> GvGBattleSeed = new(-1);
    public static GlobalVar<bool> GvGBattleReplay = new();
    public static GlobalVar<bool> GvGBattleMode = new();
    public static GlobalVar<int> GvGNodeId = new(-1);
    public static GlobalVar<int> GvGGroupId = new(-1);
    public static GlobalVar<bool> ResultGvGCapture = new();
    [ResetOnLogin] public static GlobalVar<bool> IsGoToGuildTraining = new();
    [ResetOnLogin] public static GlobalVar<bool> IsRankMatchRewarded = new();
    [ResetOnLogin] public static GlobalVar<bool> IsRaidRewarded = new();
    [ResetOnLogin] public static GlobalVar<bool> IsGuildRaidRewarded = new();
    [ResetOnLogin] public static GlobalVar<bool> IsGuildTrophy = new();
    public static JSON_MultiTowerCMS? MultiTowerCMS;
}
