/*
 * Brings the manager into the state for a player who has just logged in. PostLogin copies the
 * player's current stamina, gold and rank-up count into the last known values, so that comparing
 * the two finds no difference, then clears marks, selections and timers left from before and
 * finishes with the analytics setup.
 */
namespace VIDA;

public partial class GameManager
{
    /// <summary>Tips that the player has read.</summary>
    public List<string> mTips = [];

    private int mLastStamina;
    private int mLastAbilityRankUpCount;
    private long mLastGold;

    /// <summary>A player is there: what the login brought is no change that screens hear of.</summary>
    public void PostLogin()
    {
        mHasLoggedIn = true;
        mTutorialStep = 0;
        (mLastStamina, mLastGold, mLastAbilityRankUpCount) = (mPlayer.Stamina, mPlayer.Gold, mPlayer.AbilityRankUpCountNum);
        mPlayer.ClearItemFlags(ItemData.ItemFlags.NewItem | ItemData.ItemFlags.NewSkin);
        mPlayer.LoginReset();
        ForgetRiders();
        FlowNode_ReqGuildTrophy.ResetTimer();
        GlobalVars.SelectedUnitUniqueID.Set(0);
        GlobalVars.SelectedJobUniqueID.Set(0);
        GlobalVars.SelectedEquipmentSlot.Set(-1);
        GlobalVars.ResetVarsWithAttribute(typeof(GlobalVars.ResetOnLogin));
        mLastUpdateTime = TimeManager.ServerTime;
        UlmyPostLogin();
    }

    /// <summary>
    /// A player counts as paying here once PlayerPaidAmount is above zero.
    /// </summary>
    public void UlmyPostLogin() => AnalyticsManager.PostLoginSetup(DeviceId, mPlayer.PlayerPaidAmount > 0);
}
