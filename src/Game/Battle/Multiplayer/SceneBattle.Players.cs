namespace VIDA;

// The others who take part in a battle, and who leads which unit.
public partial class SceneBattle
{
    /// <summary>How many sides a match against the machine has; the last one is the machine's.</summary>
    public const int CPUBATTLE_PLAYER_NUM = 2;

    private readonly List<MultiPlayer> mMultiPlayer = [];
    private readonly List<MultiPlayerUnit> mMultiPlayerUnit = [];
    private bool mBeginMultiPlay;
    private int mCurrentSendInputUnitID;

    /// <summary>The last turn that the player left to the machine. The others were told, so it stays that way.</summary>
    private int mOwnAutoTurn = -1;

    public bool IsAutoForDisplay { get; private set; }
    public int MultiPlayerCount => mMultiPlayer.Count;

    /// <summary>There are other games to tell.</summary>
    public bool IsSend => mBattle is { IsMultiPlay: true } && Hub is { AudienceMode: false, IsVSCpuBattle: false };

    private static GameManager Hub => GameManager.Instance;
    private static PhotonManager Room => PhotonManager.Instance;
    internal FlowNode_BattleUI_MultiPlay? Notices => mBattleUI_MultiPlay.OrNull();
    private bool IsMyTurn => Core.CurrentUnit?.OwnerPlayerIndex == Core.MyPlayerIndex;

    /// <summary>The one who sat on that seat when the battle began.</summary>
    public static PhotonPlayerParameter? StartedPlayer(int seat) =>
        (Hub.AudienceMode ? Hub.AudienceManager.GetStartedParam()?.players : Room.StartedPlayers.AsEnumerable())?.FirstOrDefault(player => player.data.seat == seat);

    public void ChangeMultiPlayerUnit(Unit? from, Unit? to)
    {
        if (SearchUnitIndex(to) is >= 0 and var index) ReplayerOf(from)?.SetUnit(index, to!);
    }

    /// <param name="showMode">Asks what the player has switched on, not what counts for this turn.</param>
    public bool IsMultiPlayerAuto(Unit unit, bool showMode = false)
    {
        var owner = ReplayerOf(unit)?.Owner;
        if (showMode) return (owner?.IsAutoForDisplay ?? IsAutoForDisplay) && mCurrentQuest!.CheckAllowedAutoBattle();
        return owner?.IsAutoPlayer(this) ?? (Core.IsAutoBattle || mOwnAutoTurn == mUnitStartCountTotal);
    }

    // The player's own switches count as the others know them: what was thrown since would make the battles part.
    public bool IsMultiTreasurePriority(Unit? unit) => Switches(unit) is { } told ? told.isAutoTreasure
        : (Core.Quest!.IsMultiPvP ? GameUtility.Config_AutoMode_Treasure : GameUtility.Config_AutoMode_TreasureMulti).Value;

    public bool IsMultiDisableSkill(Unit unit) => Switches(unit) is { } told ? told.isAutoNoSkill
        : (Core.Quest!.IsMultiPvP ? GameUtility.Config_AutoMode_DisableSkill : GameUtility.Config_AutoMode_DisableSkillMulti).Value;

    /// <summary>How many act before a unit of the player's; -1 if none is left.</summary>
    public int GetNextMyTurn() => Core.Order.Select(static order => order.Unit).Where(static unit => unit is { IsDead: false, IsEntry: true, IsSub: false }).ToList()
        .FindIndex(unit => unit.OwnerPlayerIndex == Core.MyPlayerIndex);

    public int SearchUnitIndex(Unit? unit) => BattleSuspend.GetIdxFromAllUnits(Core, unit);

    public void BeginMultiPlayer()
    {
        if (!Core.IsMultiPlay || mBeginMultiPlay) return;
        mBeginMultiPlay = true;
        mSendTime = 0;
        mLastSentPlace = null;
        mCurrentSendInputUnitID = SearchUnitIndex(Core.CurrentUnit);
        mSendList.Clear();
        Core.EntryBattleMultiPlayTimeUp = Core.MultiPlayDisconnectAutoBattle = false;
        StartInputTime(IsMyTurn && (IsSend || Core.IsRankMatch));
        var replayer = ReplayerOf(Core.CurrentUnit);
        replayer?.Begin();
        if (IsMyTurn) SendAuto(true);
        CloseBattleUI();
        if (Hub.AudienceMode && mHasCaughtUp == true) Notices?.OnAudienceMode();
        if (replayer?.Owner is not { Disconnected: true } owner) return;
        if (Room.IsHost()) SendOtherPlayerDisconnect(owner.PlayerIndex);
    }

    public void EndMultiPlayer()
    {
        if (!mBeginMultiPlay) return;
        mBeginMultiPlay = false;
        foreach (var replayer in mMultiPlayerUnit) replayer.End();
        MultiPlayInputTimeLimit = 0;
    }

    /// <summary>Tells the others that the machine plays for this player from now on, or no longer.</summary>
    public void ToggleAutoPlay(bool enable)
    {
        if (!IsSend) return;
        IsAutoForDisplay = enable;
        Tell(EMultiPlayRecvDataHeader.START_AUTO, mCurrentSendInputUnitID, new MultiPlayInput { c = 2, u = enable ? 2 : 1 });
    }

    /// <summary>Puts the figure back to where the unit's turn began.</summary>
    public TacticsUnitController? ResetMultiPlayerTransform(Unit? unit)
    {
        if (unit is null || FindUnitController(unit) is not { } figure) return null;
        figure.Transform.Position = CalcGridCenter(unit.startX, unit.startY);
        figure.CancelAction();
        figure.Transform.Rotation = unit.startDir.ToRotation();
        return figure;
    }

    /// <summary>Tells the others that the machine plays this turn.</summary>
    private void SendAuto(bool isBegin)
    {
        if (!mCurrentQuest!.IsMultiAll || Hub.AudienceMode) return;
        if (isBegin) Core.IsAutoBattle = Core.RequestAutoBattle;
        Core.StartIsAutoMulti = Core.IsAutoBattle || !isBegin && Core.StartIsAutoMulti;
        if (!Core.IsAutoBattle) return;
        SendInputFlush();
        mOwnAutoTurn = mUnitStartCountTotal;
        Tell(EMultiPlayRecvDataHeader.START_AUTO, mCurrentSendInputUnitID, new MultiPlayInput { c = 1 });
    }

    private void CreateMultiPlayer()
    {
        foreach (var (id, player) in Room.StartedPlayers.Select(static started => (started.photonPlayerID, started.data)))
        {
            if (player.seat == Core.MyPlayerIndex) IsAutoForDisplay = player.isAuto;
            else mMultiPlayer.Add(new(player.seat, id, player.isSupportAI, player.isAuto));
        }
        CreateMultiPlayerUnits();
        mResumeMultiPlay = Room.GetSelfPlayerParameter()?.resumeID > 0;
    }

    /// <summary>Whoever watches sees the units of all players led by others.</summary>
    private void CreateAudiencePlayer()
    {
        foreach (var started in Hub.AudienceManager.GetStartedParam()?.players ?? []) mMultiPlayer.Add(new(started.data.seat, started.photonPlayerID, started.data.isSupportAI, false));
        CreateMultiPlayerUnits();
    }

    private void CreateCpuBattlePlayer()
    {
        mMultiPlayer.Add(new(CPUBATTLE_PLAYER_NUM, CPUBATTLE_PLAYER_NUM, false, false));
        CreateMultiPlayerUnits();
    }

    private void CreateMultiPlayerUnits()
    {
        foreach (var (i, unit) in Core.AllUnits.Index())
            if (PlayerAt(unit.OwnerPlayerIndex) is { } owner) mMultiPlayerUnit.Add(new(this, i, unit, owner));
    }

    /// <summary>Has those led on who changed their form while nobody watched.</summary>
    private void ResumeMultiPlayerUnit()
    {
        foreach (var unit in Core.AllUnits.Where(static unit => !unit.IsDead && unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)))
            ChangeMultiPlayerUnit(BattleCore.DtuFindOrgUnit(unit), unit);
    }

    private void UpdateMultiPlayer()
    {
        if (mBattle is not { IsMultiPlay: true, MultiFinishLoad: true } || Hub.AudienceMode) return;
        if (IsSend)
        {
            UpdateInterval();
            RecvEvent();
            if (DisconnetEvent()) return;
            SendRequestResume();
            SendResumeInfo();
            CheckStart();
            OtherPlayerDisconnect();
            WinIfOpponentStaysAway();
            OtherPlayerResume();
        }
        ShowTimeLimit();
        ShowThinking();
        if (!mBeginMultiPlay) return;
        CheckMultiPlay();
        UpdateGoodJob();
        UpdateMultiBattleInfo();
        foreach (var replayer in mMultiPlayerUnit) replayer.Update();
        if ((mSendTime += Clock.Delta) >= SEND_TURN_SEC) SendInputFlush();
        if (!CheckInputTimeLimit()) SendTimeLimit();
    }

    private PhotonPlayerData? Switches(Unit? unit) => Hub.IsVSCpuBattle ? unit?.OwnerPlayerIndex == Core.MyPlayerIndex ? null : new()
        : StartedPlayer(unit?.OwnerPlayerIndex ?? 0)?.data ?? new();

    private MultiPlayer? PlayerAt(int seat) => mMultiPlayer.Find(player => player.PlayerIndex == seat);

    private MultiPlayerUnit? ReplayerOf(Unit? unit) => mMultiPlayerUnit.Find(replayer => replayer.Unit == unit);

    /// <summary>Somebody else in the battle.</summary>
    private sealed class MultiPlayer(int seat, int playerID, bool isSupport, bool isAuto)
    {
        public int PlayerIndex => seat;
        public int PlayerID => playerID;
        public bool IsSupportAI => isSupport;
        public bool IsAutoForDisplay { get; set; } = isSupport || isAuto;
        public HashSet<int> AutoTurn { get; } = [];
        public bool Disconnected { get; set; }

        /// <summary>The player was told that this one is gone.</summary>
        public bool NotifyDisconnected { get; set; }

        /// <summary>They said that they leave on purpose.</summary>
        public bool IsLeaving { get; set; }

        /// <summary>They have given the match up.</summary>
        public bool HasRetired { get; set; }
        public bool FinishLoad { get; set; }

        /// <summary>What they ordered before the machine took over is played first.</summary>
        public bool IsAutoPlayer(SceneBattle scene) => isSupport || (Disconnected || AutoTurn.Contains(scene.mUnitStartCountTotal)) && !scene.HasOrdersFrom(this);
    }
}
