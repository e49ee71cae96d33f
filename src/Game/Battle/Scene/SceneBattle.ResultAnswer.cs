/*
 * Turns the server's answer to a finished battle into what the result screen shows and what the
 * player now has. An error goes to ResultRefused, which fails, retries or closes the battle with a
 * message. Otherwise TellResult and then TakeOver read the body within Answer.Take, and Complete
 * follows if a body came back. mQuestResultSent becomes true at the end of either way out, in
 * Complete or once the message of CloseWith is dismissed.
 */
using static VIDA.Network;

namespace VIDA;

// What the server makes of the battle.
public partial class SceneBattle
{
    internal void SubmitResultCallback(WWWResult www)
    {
        if (FlowNode_Network.HasCommonError(www)) return;
        if (IsError)
        {
            ResultRefused();
            return;
        }
        // ToList runs the query now, while the units still hold the cards they fought with; left
        // lazy, it would run in Complete, after TakeOver has read the new units.
        var cards = Core.Units.Where(static unit => unit.IsPartyMember).Select(static unit => unit.UnitData?.MainConceptCard).OfType<ConceptCardData>().ToList();
        var json = Answer.Take<Json_BtlComEnd>(www, body =>
        {
            TellResult(body);
            TakeOver(body);
        });
        // Without a body Complete is skipped, so mQuestResultSent and the suspend data stay as
        // they were.
        if (json is not null) Complete(www, json, cards);
    }

    private void ResultRefused()
    {
        switch (ErrCode)
        {
            case EErrCode.QuestEnd or EErrCode.ColoNoBattle or EErrCode.ColoRankLower or EErrCode.ColoRankModify or EErrCode.ColoMyRankModify:
                FlowNode_Network.Failed();
                break;
            case EErrCode.GuildRaid_OutOfPeriod or EErrCode.GuildRaid_EnableTimeOutOfPeriod or EErrCode.GuildRaid_AlreadyBeat
                or EErrCode.GuildRaid_CanNotChallengeByThereIsNoBoss:
                CloseWith(ErrMsg ?? "");
                break;
            case EErrCode.WorldRaid_OutOfPeriod:
                CloseWith(LocalizedText.Get("sys.WORLDRAID_OUTOFPERIOD_WHEN_BATTLE_END"));
                break;
            // A code not listed above counts as passing trouble: the result is sent again and the
            // suspend data stays.
            default:
                FlowNode_Network.Retry();
                break;
        }
    }

    /// <summary>The battle counts no more. The player reads why and leaves.</summary>
    internal void CloseWith(string message)
    {
        FlowNode_Network.Forget();
        BattleCore.RemoveSuspendData();
        // The exit flags wait for the player to dismiss the message, while the suspend data is
        // already gone before it appears.
        UIUtility.SystemMessage(message, _ =>
        {
            (ExitRequest, mQuestResultSent) = (ExitRequests.End, true);
            if (!IsInState<State_ExitQuest>()) GotoState_WaitSignal<State_ExitQuest>(); // who gave up is on the way out already
        }, systemModal: true, systemModalPriority: 10);
    }

    /// <summary>Keeps what only the result screen shows.</summary>
    private void TellResult(Json_BtlComEnd json)
    {
        var (player, record) = (GameManager.Instance.Player, Core.GetQuestRecord()!);
        player.TrophyData.RegistTrophyStateDictByProgExtra(json.trophyprogs);
        player.TrophyData.RegistTrophyStateDictByProgExtra(json.bingoprogs);
        if (mCurrentQuest!.IsVersus)
        {
            var hub = GameManager.Instance;
            // A match against the computer changes the win count only when HasStandIn is set.
            if (!hub.IsVSCpuBattle || hub.HasStandIn) hub.SetVersusWinCount(json.wincnt);
            hub.SetVersuTowerEndParam(json.rankup == 1, json.win_bonus == 1, json.key, json.floor, json.arravied);
        }
        if (json.quest_ranking is { } ranking)
            (mIsRankingQuestNewScore, mRankingQuestNewRank, mIsRankingQuestJoinReward) = (ranking.is_new_score == 1, ranking.rank, ranking.is_join_reward == 1);
        // Only the first prize is looked at, and a missing or empty list gives null, which
        // IsGetFirstClearItem reads as no unit.
        FirstClearItemId = UnitItem(json.fclr_items?.FirstOrDefault()?.iname);
        // Marks where the drops end, so that what TellPrize adds can be moved to the front: with 3
        // drops and 2 prizes added, entries 3 and 4 come first, then 0 to 2.
        int before = record.items.Count;
        foreach (var prize in json.fclr_items ?? []) TellPrize(prize);
        record.items = [.. record.items[before..], .. record.items[..before]]; // nobody should have to look for them
        if (json.cards is { Length: > 0 } found)
        {
            player.OnDirtyConceptCardData();
            FlowNode_ConceptCardGetUnit.AddWon(found);
            // A unit that comes with a card becomes a reward of its own.
            foreach (var card in found.Where(static card => card.IsGetUnit)) Core.AddReward(RewardType.Unit, card.get_unit);
        }
        m_IsCardSendMail = json.is_mail_cards == 1;
        if (json.is_quest_out_of_period == 1 && IsPlayingMultiQuest && PhotonManager.IsInRoom) Room.Disconnect();
        GuildRaidManager.TellEarned(json.guildraid_bp_charge);
        if (json.added_season_points > 0)
        {
            record.seasonPts = json.added_season_points;
            if (player.SeasonPassInfo is null) // a battle taken up at the title: only the town tells of the season
                player.SetSeasonPassInfo(new SeasonPassInfo { active = true, status = SeasonPassInfo.TownIconStatus.ACTIVE });
        }
        if (json.runes_detail is { Length: > 0 } runes) Core.SetRuneReward([.. runes.Select(Rune)]);
        mPointQuestResult = json.point_quest;

        static RuneData Rune(Json_RuneData json)
        {
            var rune = new RuneData();
            rune.Deserialize(json);
            return rune;
        }
    }

    /// <summary>The prize of a first victory lies before what was found, and a unit is welcomed.</summary>
    private void TellPrize(Json_FirstClearItem prize)
    {
        // Whatever is neither card nor artifact, even an unknown gift, is shown as an item.
        var kind = GiftRecieveItemData.Of(prize.iname, prize.num)?.type switch
        {
            GiftTypes.ConceptCard => RewardType.ConceptCard,
            GiftTypes.Artifact => RewardType.Artifact,
            _ => RewardType.Item,
        };
        if (kind == RewardType.ConceptCard) GameManager.Instance.Player.OnDirtyConceptCardData();
        Core.SetReward(new QuestBonusObjective { itemType = kind, item = prize.iname, itemNum = prize.num });
        // The unit joins the result kept by SaveResult, which must have run before; with no saved
        // result or no list in it, nothing is added.
        if (UnitItem(prize.iname) is { } unit) ResultData?.GetUnits?.Add(GameManager.Instance.MasterParam.GetItemParam(unit)!);
    }

    /// <summary>The player is now what the server says.</summary>
    private void TakeOver(Json_BtlComEnd json)
    {
        var hub = GameManager.Instance;
        var player = hub.Player;
        // The lent unit's favour and both coin counts are read before anything is deserialized,
        // because the gains below are differences: 120 coins before and 150 after give 30.
        var lent = player.GetRentalUnit();
        int favour = lent?.RentalFavoritePoint ?? 0;
        int crewCoins = player.MultiCoin;
        string? matchCoin = hub.GetVersusCoinParam(mCurrentQuest!.iname)?.coin_iname;
        int matchCoins = matchCoin is null ? 0 : player.GetItemAmount(matchCoin);
        // Each part of the answer is applied only if present; null leaves that part of the
        // player's state alone.
        if (json.player != null) hub.Deserialize(json.player);
        if (Core.IsMultiPlay) (Core.GetQuestRecord()!.multicoin, mFirstContact) = (player.MultiCoin - crewCoins, json.first_contact);
        if (Core.IsMultiPlay && json.fuids != null) hub.Deserialize(json.fuids);
        if (json.units != null) hub.Deserialize(json.units);
        if (json.items != null) hub.Deserialize(json.items);
        // Match coins are items, so they are counted only after the items have been taken over,
        // unlike the crew's coins above.
        if (Core.IsMultiPlay && matchCoin is not null) Core.GetQuestRecord()!.pvpcoin = player.GetItemAmount(matchCoin) - matchCoins;
        if (Core.IsMultiVersus && !string.IsNullOrEmpty(json.fu_status) && ReqVersusEnd.Opponent is { } opponent)
            hub.Deserialize([new Json_MultiFuids { fuid = opponent.data.FUID, status = json.fu_status }]);
        if (json.hot_deals != null) hub.HotDealManageData.Deserialize(json.hot_deals, is_refresh: false);
        if (json.guild_trophies != null) player.GuildTrophyData.OverwriteGuildTrophyProgress(json.guild_trophies, true);
        if (json.story_ex_challenge != null) player.Deserialize(json.story_ex_challenge);
        if (json.party_decks != null) player.Deserialize(json.party_decks);
        // Favour is compared only if the same unit is still lent; another one's points would say
        // nothing about this battle.
        if (lent != null && player.GetRentalUnit() is { } now && now.UnitID == lent.UnitID)
            UnitRentalParam.SendNotificationIsNeed(now.UnitID!, favour, now.RentalFavoritePoint);
        if (json.artifacts != null)
        {
            hub.Deserialize(json.artifacts, true);
            player.UpdateArtifactOwner();
        }
        if (json.quests != null) hub.Deserialize(json.quests);
        if (json.mails != null) hub.Deserialize(json.mails);
        JukeBoxWindow.UnlockMusic(json.bgms);
        Core.SetInspSkillIns(json.sins);
        Core.SetInspSkillLvUp(json.levelup_sins);
        // Raids and bosses give some that the battle itself knows nothing of.
        if (json.rune_storage_used <= player.CurrentRuneStorageUsed && !Core.GetQuestRecord()!.items.Exists(static drop => drop.itemParam is { type: EItemType.Rune })) return;
        // Reached if the storage count rose or a rune is among the drops; anything added below the
        // return above would be skipped in other battles.
        player.NoteRunes(json.rune_storage_used);
    }

    private void Complete(WWWResult www, Json_BtlComEnd json, List<ConceptCardData> cards)
    {
        var player = GameManager.Instance.Player;
        if (Core.IsAutoBattle) GameUtility.SetDefaultSleepSetting();
        GameManager.Instance.ServerSyncTrophyExecEnd(www);
        mQuestResultSent = true;
        TrophyLvupCheck();
        // Trust counts only for cards the party carried in this battle, matched by their unique ID
        // and not by name, since two copies may share one.
        foreach (var card in (json.units ?? []).SelectMany(static unit => unit.concept_cards ?? []))
            if (!card.IsEmptyDummyData && cards.Exists(known => known.UniqueID == card.iid)) player.UpdateConceptCardTrustMaxTrophy(card.iname, card.trust);
        if (mIsForceEndQuest) player.SetQuestMissionFlags(mCurrentQuest!.iname, Core.GetQuestRecord()!.bonusFlags);
        // Comes last, so the suspend data outlives every step that takes in the answer.
        BattleCore.RemoveSuspendData();
    }

    /// <summary>
    /// Needs the level from TakeOver and the one kept at the quest's start; several levels are told
    /// at once, so 10 to 12 reports 2.
    /// </summary>
    private void TrophyLvupCheck()
    {
        var player = GameManager.Instance.Player;
        if (player.Lv > mStartPlayerLevel) player.OnPlayerLevelChange(player.Lv - mStartPlayerLevel);
    }
}
