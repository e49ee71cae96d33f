namespace VIDA;

public partial class SceneBattle
{
    internal string mPhotonErrString = "";
    internal int mFirstContact;

    // Whom the open notices are about, and what the player has read.
    internal PhotonPlayerParameter? CurrentNotifyDisconnectedPlayer;
    internal PhotonPlayerParameter? CurrentResumePlayer;
    internal bool mAudienceForceEnd;

    /// <summary>What the real-time service said last.</summary>
    public string PhotonErrorString => mPhotonErrString;

    /// <summary>Above 0 after a first battle together with a player.</summary>
    public int FirstContact => mFirstContact;

    /// <summary>Hears from the display of several players that a notice was closed, by the number of its pin.</summary>
    internal void OnNoticeClosed(int pin)
    {
        switch (pin)
        {
            case FlowNode_BattleUI_MultiPlay.PIN_IN_OTHER_DISCONNECTED_READ:
                CurrentNotifyDisconnectedPlayer = null;
                break;
            case FlowNode_BattleUI_MultiPlay.PIN_IN_OTHER_RESUMED_READ:
                CurrentResumePlayer = null;
                break;
            case FlowNode_BattleUI_MultiPlay.PIN_IN_FORCED_WIN_READ when mBattle is { } battle:
                battle.IsVSForceWinComfirm = true;
                if (GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.RankMatch ||
                    GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.Versus && !GameManager.Instance.IsVSCpuBattle) battle.IsVSForceWin = true;
                if (battle.IsVSForceWin) EndInputTime();
                break;
            case FlowNode_BattleUI_MultiPlay.PIN_IN_ALREADY_OVER_READ:
                mAlreadyEndBattle = true;
                break;
            case FlowNode_BattleUI_MultiPlay.PIN_IN_AUDIENCE_END_READ:
                mAudienceForceEnd = true;
                break;
        }
    }
}
