namespace VIDA;

// Battles that the server still holds open for the player: they go on, or are given up.
public partial class FlowNode_ResumeTutorial
{
    private const string Question = "sys.CONFIRM_RESUMEQUEST";
    private const int NoticePriority = 10;

    public void OnResumeAccept(GameObject? dialog) => ActivateOutputLinks(3);
    public void OnTowerResumeAccept(GameObject? dialog) => ActivateOutputLinks(5);
    public void OnMultiResumeAccept(GameObject? dialog) => ActivateOutputLinks(6);
    public void OnVersusAccept(GameObject? dialog) => ActivateOutputLinks(14);
    public void OnMultiTowerAccept(GameObject? dialog) => ActivateOutputLinks(19);
    public void OnMultiResumeCancel(GameObject? dialog) => ActivateOutputLinks(13);
    public void OnVersusResumeCancel(GameObject? dialog) => ActivateOutputLinks(15);
    public void OnMultiTowerResumeCancel(GameObject? dialog) => ActivateOutputLinks(21);
    public void OnResumeCancel(GameObject? dialog) => ClearResumeData(rehash: false);
    public void OnTowerResumeCancel(GameObject? dialog) => ClearTowerResumeData();
    public void OnRaidResumeCancel(GameObject? dialog) => ClearRaidResumeData();
    public void OnGenesisBossResumeCancel(GameObject? dialog) => ClearGenesisBossResumeData();
    public void OnAdvanceBossResumeCancel(GameObject? dialog) => ClearAdvanceBossResumeData();
    public void OnGuildRaidResumeCancel(GameObject? dialog) => ClearGuildRaidResumeData();
    public void OnWorldRaidResumeCancel(GameObject? dialog) => ClearWorldRaidResumeData();

    public void ClearResumeData(bool rehash) => Abandon(BtlEndTypes.com, rehash);
    public void ClearGenesisBossResumeData() => AbandonBoss(genesis: true);
    public void ClearAdvanceBossResumeData() => AbandonBoss(genesis: false);

    public void ClearVersusResumeData()
    {
        Network.RequestAPI(new ReqVersusEnd(GlobalVars.BtlID, BtlResultTypes.Cancel, null, OnBtlComEnd));
        GlobalVars.BtlID.Set(0);
    }

    public void ClearMultiResumeData() => Abandon(BtlEndTypes.multi, rehash: false);

    public void ClearWorldRaidResumeData() =>
        Abandon(new ReqWorldRaidBtlEnd(GlobalVars.BtlID, BtlResultTypes.Cancel, null, OnBtlComEnd));

    public void ClearTowerResumeData() =>
        Abandon(new ReqTowerBtlComEnd(GlobalVars.BtlID, OnBtlComEnd));

    public void ClearGuildRaidResumeData() =>
        Abandon(new ReqGuildRaidBtlEnd(Hub.Player.PlayerGuild?.Gid ?? 0, GlobalVars.BtlID, BtlResultTypes.Retire, 0, 0, null, null, OnBtlComEnd));

    // These kinds of battle can't be started yet; each will end with a request of its own.
    public void ClearMultiTowerResumeData() => throw new NotImplementedException();
    public void ClearRaidResumeData() => throw new NotImplementedException();

    private void AskToResume()
    {
        switch (GlobalVars.QuestType)
        {
            case QuestTypes.Multi or QuestTypes.MultiGps: Ask("sys.MULTI_CONFIRM_RESUMEQUEST", OnMultiResumeAccept, OnMultiResumeCancel); break;
            case QuestTypes.Tower: Ask(Question, OnTowerResumeAccept, OnTowerResumeCancel); break;
            case QuestTypes.VersusFree or QuestTypes.VersusRank or QuestTypes.RankMatch:
                Ask("sys.MULTI_VERSUS_CONFIRM_RESUMEQUEST", OnVersusAccept, OnVersusResumeCancel);
                break;
            case QuestTypes.MultiTower: Ask("sys.MULTI_TOWER_CONFIRM_RESUMEQUEST", OnMultiTowerAccept, OnMultiTowerResumeCancel); break;
            case QuestTypes.Raid: Ask(Question, OnResumeAccept, OnRaidResumeCancel); break;
            case QuestTypes.GenesisBoss: Ask(Question, OnResumeAccept, OnGenesisBossResumeCancel); break;
            case QuestTypes.AdvanceBoss: Ask(Question, OnResumeAccept, OnAdvanceBossResumeCancel); break;
            case QuestTypes.GuildRaid when Hub.Player.PlayerGuild is not { IsJoined: true }: ClearGuildRaidResumeData(); break;
            case QuestTypes.GuildRaid: Ask(Question, OnResumeAccept, OnGuildRaidResumeCancel); break;
            case QuestTypes.WorldRaid: Ask(Question, OnResumeAccept, OnWorldRaidResumeCancel); break;
            default: Ask(Question, OnResumeAccept, OnResumeCancel); break;
        }

        static void Ask(string key, UIUtility.DialogResultEvent ok, UIUtility.DialogResultEvent cancel) =>
            UIUtility.ConfirmBox(LocalizedText.Get(key), ok, cancel);
    }

    private void AbandonBoss(bool genesis) =>
        Abandon(ReqMapEvent.BossEnd(genesis, GlobalVars.BtlID, BtlResultTypes.Retire, null, OnBtlComEnd));

    private void Abandon(BtlEndTypes type, bool rehash) =>
        Abandon(new ReqBtlComEnd(
            GlobalVars.BtlID, 0, BtlResultTypes.Cancel, null, null, null, null, null, null, null, OnBtlComEnd, type, is_rehash: rehash));

    private static void Abandon(WebAPI end)
    {
        BattleCore.RemoveSuspendData();
        Network.RequestAPI(end);
        GlobalVars.BtlID.Set(0);
    }

    private void OnBtlComEnd(WWWResult www)
    {
        if (FlowNode_Network.HasCommonError(www)) return;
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
        // Raids that are over by now end kindly, with the server's own words.
        if ((int)code is 27001 or 27002 or 27004 or 27005 or 30000)
        {
            string? message = Network.ErrMsg;
            Network.ResetError();
            Network.RemoveAPI();
            BattleCore.RemoveSuspendData();
            UIUtility.SystemMessage(message ?? "", _ => LoadStartScene(fromTutorial: false), systemModal: true, systemModalPriority: NoticePriority);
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
}
