namespace VIDA;

// Battles that the server still holds open for the player: they go on, or are given up.
public partial class FlowNode_ResumeTutorial
{
    private const int NoticePriority = 10;

    public void OnResumeAccept(GameObject? dialog) => ActivateOutputLinks(PIN_OUT_RESUME);
    public void OnTowerResumeAccept(GameObject? dialog) => ActivateOutputLinks(PIN_OUT_RESUME_TOWER);
    public void OnMultiResumeAccept(GameObject? dialog) => ActivateOutputLinks(PIN_OUT_RESUME_MULTI);
    public void OnVersusAccept(GameObject? dialog) => ActivateOutputLinks(PIN_OUT_RESUME_VERSUS);
    public void OnMultiTowerAccept(GameObject? dialog) => ActivateOutputLinks(PIN_OUT_RESUME_MULTI_TOWER);
    public void OnMultiResumeCancel(GameObject? dialog) => ActivateOutputLinks(PIN_OUT_RESUME_MULTI_CANCEL);
    public void OnVersusResumeCancel(GameObject? dialog) => ActivateOutputLinks(PIN_OUT_RESUME_VERSUS_CANCEL);
    public void OnMultiTowerResumeCancel(GameObject? dialog) => ActivateOutputLinks(PIN_OUT_RESUME_MULTI_TOWER_CANCEL);
    public void OnResumeCancel(GameObject? dialog) => ClearResumeData(rehash: false);
    public void OnTowerResumeCancel(GameObject? dialog) => ClearTowerResumeData();
    public void OnRaidResumeCancel(GameObject? dialog) => ClearRaidResumeData();
    public void OnGenesisBossResumeCancel(GameObject? dialog) => ClearGenesisBossResumeData();
    public void OnAdvanceBossResumeCancel(GameObject? dialog) => ClearAdvanceBossResumeData();
    public void OnGuildRaidResumeCancel(GameObject? dialog) => ClearGuildRaidResumeData();
    public void OnWorldRaidResumeCancel(GameObject? dialog) => ClearWorldRaidResumeData();

    public void ClearResumeData(bool rehash) => Abandon(QuestBattle.Cancel(GlobalVars.BtlID, OnBtlComEnd, rehash: rehash));
    public void ClearGenesisBossResumeData() => Abandon(QuestTypes.GenesisBoss);
    public void ClearAdvanceBossResumeData() => Abandon(QuestTypes.AdvanceBoss);
    public void ClearVersusResumeData() => Abandon(GlobalVars.QuestType); // ranked ones end in their own way
    public void ClearMultiResumeData() => Abandon(QuestTypes.Multi);
    public void ClearWorldRaidResumeData() => Abandon(QuestTypes.WorldRaid);
    public void ClearTowerResumeData() => Abandon(QuestTypes.Tower);
    public void ClearGuildRaidResumeData() => Abandon(QuestTypes.GuildRaid);
    public void ClearMultiTowerResumeData() => Abandon(QuestTypes.MultiTower);
    public void ClearRaidResumeData() => Abandon(QuestTypes.Raid);

    private void AskToResume()
    {
        var kind = BattleKind.Of(GlobalVars.QuestType);
        if (kind is { MayResume: false, GivenUpNotice: { } notice }) UIUtility.SystemMessage(LocalizedText.Get(notice), _ => Abandon(GlobalVars.QuestType));
        else if (!kind.MayResume) Abandon(GlobalVars.QuestType);
        else if (kind.FindRoom(GlobalVars.BtlID, OnRoomSought) is { } search) Network.RequestAPI(search);
        else AskToResume(kind);
    }

    private void AskToResume(BattleKind kind)
    {
        var (text, yes, no) = kind.ResumeQuestion;
        string about = LocalizedText.Get(kind.AbandonedNotice);
        if (BattleSuspend.IsOfOtherVersion(GlobalVars.BtlID)) about = $"{about} {LocalizedText.Get("sys.RESUMES_ANEW")}".TrimStart();
        BackHandler.StayOpen(UIUtility.ConfirmBox(LocalizedText.Get(text, about), _ => ActivateOutputLinks(yes), _ =>
        {
            if (no is { } exit) ActivateOutputLinks(exit);
            else Abandon(GlobalVars.QuestType);
        }));
    }

    /// <summary>Where the room is gone there is nothing to ask: on the way there the player hears how the battle ended.</summary>
    private void OnRoomSought(WWWResult www)
    {
        if (FlowNode_Network.HasCommonError(www)) return;
        var kind = BattleKind.Of(GlobalVars.QuestType);
        bool isThere = !Network.IsError;
        FlowNode_Network.Forget();
        if (isThere) AskToResume(kind);
        else ActivateOutputLinks(kind.ResumeQuestion.Yes);
    }

    private void Abandon(QuestTypes type) => Abandon(BattleKind.Of(type).Abandon(GlobalVars.BtlID, OnBtlComEnd));

    private static void Abandon(WebAPI end)
    {
        BattleCore.RemoveSuspendData();
        Network.RequestAPI(end);
        GlobalVars.BtlID.Set(0);
    }

    private void OnBtlComEnd(WWWResult www)
    {
        if (FlowNode_Network.HasCommonError(www)) return;
        if (GlobalVars.QuestType == QuestTypes.Tower && TowerErrorHandle.Error(EndKindly)) return;
        if (Network.IsError)
        {
            OnBtlComEndError(Network.ErrCode);
            return;
        }
        if (Jx.JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<Json_PlayerDataAll>>(www.text ?? "")?.body is not { } changed)
        {
            FlowNode_Network.Retry();
            return;
        }
        try
        {
            Hub.Deserialize(changed.player);
            Hub.Deserialize(changed.units);
            Hub.Deserialize(changed.items);
            if (changed.mails is not null) Hub.Deserialize(changed.mails);
            if (changed.trophyprogs is not null) Hub.Player.TrophyData.RegistTrophyStateDictByProgExtra(changed.trophyprogs);
            if (changed.bingoprogs is not null) Hub.Player.TrophyData.RegistTrophyStateDictByProgExtra(changed.bingoprogs);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            FlowNode_Network.Failed();
            return;
        }
        Network.RemoveAPI();
        LoadStartScene(fromTutorial: false);
    }

    private void OnBtlComEndError(Network.EErrCode code)
    {
        if ((int)code is 27001 or 27002 or 27004 or 27005 or 30000) // raids that are over by now
        {
            EndKindly();
        }
        else if (code is Network.EErrCode.QuestEnd or Network.EErrCode.ColoNoBattle)
        {
            FlowNode_Network.Failed();
        }
        else
        {
            FlowNode_Network.Retry();
        }
    }

    /// <summary>The player reads the server's own words, and goes on without the battle.</summary>
    private void EndKindly()
    {
        string message = Network.ErrorText;
        FlowNode_Network.Forget();
        BattleCore.RemoveSuspendData();
        UIUtility.SystemMessage(message, _ => LoadStartScene(fromTutorial: false), systemModal: true, systemModalPriority: NoticePriority);
    }
}
