/*
 * Takes the social parts of a server answer into the player, with one Deserialize overload for
 * each kind of JSON. The list readers clear first and then add the rows that could be read, so a
 * bad row is left out and the rest still arrive. What null means differs: for lists it empties
 * them, for arena data, messages and party equipment it leaves the old state. Versus counts go
 * through the setters that check the type, and both arena answers share ReadArenaPeriod.
 */
namespace VIDA;

// Friends, mail, notices, guild and rankings in a server's answer: such lists are always replaced whole.
public partial class PlayerData
{
    /// <summary>
    /// The place of a name is its index in the versus counters, so the order must match the
    /// properties that read them.
    /// </summary>
    private static readonly string[] VersusTypes = ["free", "tower", "friend"];

    /// <summary>
    /// Null until the first answer with such equipment, and again after ClearPartyOverWriteDatas.
    /// </summary>
    private Dictionary<eOverWritePartyType, List<PartyOverWrite>>? mPartyOverWriteDatas;

    public Dictionary<eOverWritePartyType, List<PartyOverWrite>>? PartyOverWriteDatas => mPartyOverWriteDatas;

    /// <summary>
    /// The flags are turned round: a 0 from the server switches the player's flag on.
    /// </summary>
    public void Deserialize(Json_MailInfo json) => (mUnreadMail, mUnreadMailPeriod) = (json.mail_f_unread == 0, json.mail_unread == 0);

    public bool Deserialize(Json_Mail[]? mails)
    {
        Mails.Clear();
        foreach (var json in mails ?? [])
        {
            var mail = new MailData();
            // A mail that can't be read is logged and skipped; the method still returns true, as
            // it does for null.
            if (mail.Deserialize(json)) Mails.Add(mail);
            else DebugUtility.LogError("Failed Mail Deserialize.");
        }
        return true;
    }

    public bool Deserialize(Json_Mails? json)
    {
        // Replaced before the null check, so a missing answer leaves an empty page. The overload
        // for messages checks first and keeps the old page.
        MailPage = new MailPageData();
        if (json == null) return false;
        MailPage.Deserialize(json.list);
        MailPage.Deserialize(json.option);
        return true;
    }

    public bool Deserialize(Json_Message[]? messages)
    {
        if (messages == null) return false;
        MailPage = new MailPageData();
        MailPage.Deserialize(messages);
        return true;
    }

    public void Deserialize(Json_Friend[]? friends)
    {
        // The same array is read three times, and each pass keeps the rows of its own state. Null
        // empties the three lists.
        Deserialize(friends, FriendStates.Friend);
        Deserialize(friends, FriendStates.Follwer);
        Deserialize(friends, FriendStates.Follow);
    }

    public void Deserialize(Json_Friend[]? friends, FriendStates state)
    {
        var list = state switch
        {
            FriendStates.Friend => Friends,
            FriendStates.Follwer => FriendsFollower,
            FriendStates.Follow => FriendsFollow,
            _ => null,
        };
        // A state without a list changes nothing.
        if (list == null) return;
        list.Clear();
        foreach (var json in friends ?? [])
        {
            var friend = new FriendData();
            // The row must be read before its state can be compared, so rows of other states are
            // built too and then dropped.
            if (Guarded(() => friend.Deserialize(json)) && friend.State == state) list.Add(friend);
        }
        // The counts follow the rows kept, not the length of the array received.
        if (state == FriendStates.Follwer) mFollowerNum = list.Count;
        if (state == FriendStates.Friend) mFriendNum = list.Count;
    }

    public void Deserialize(Json_Support[]? supports)
    {
        Supports.Clear();
        foreach (var json in supports ?? [])
        {
            var support = new SupportData();
            if (Guarded(() => support.Deserialize(json))) Supports.Add(support);
        }
    }

    public void Deserialize(Json_MultiFuids[]? multiFuids)
    {
        MultiFuids.Clear();
        foreach (var json in multiFuids ?? [])
        {
            var met = new MultiFuid();
            if (met.Deserialize(json)) MultiFuids.Add(met);
        }
    }

    public void Deserialize(FriendPresentWishList.Json[]? json)
    {
        FriendPresentWishList.Clear();
        if (json != null) Guarded(() => FriendPresentWishList.Deserialize(json));
    }

    public void Deserialize(FriendPresentReceiveList.Json[]? json)
    {
        FriendPresentReceiveList.Clear();
        if (json != null) Guarded(() => FriendPresentReceiveList.Deserialize(json));
    }

    public bool Deserialize(Json_Notify? notify)
    {
        if (notify == null) return true;
        // The first notice stays until the field is null again; later ones are ignored, though the
        // bonus table is set up anew anyway.
        mServerNotify ??= notify;
        InitLoginBonusTable();
        return true;
    }

    public bool Deserialize(Json_Notify_Monthly? notify)
    {
        // Null is a failure here, while the overload for Json_Notify takes it as nothing new and
        // returns true.
        if (notify == null)
        {
            DebugUtility.LogError("更新されたログインボーナスがありません.");
            return false;
        }
        UpdateLoginBonusTable(notify);
        return true;
    }

    public bool Deserialize(Json_ArenaPlayers? json)
    {
        if (json == null) return false;
        mArenaRank = json.rank_myself;
        mBestArenaRank = json.best_myself;
        mArenaLastAt = TimeManager.FromUnixTime(json.btl_at);
        mArenaSeed = json.seed;
        mArenaMaxActionNum = json.maxActionNum;
        ReadArenaPeriod(json.quest_iname, json.end_at);
        return true;
    }

    public bool Deserialize(Json_ArenaEnemies? json)
    {
        if (json == null) return false;
        // This answer brings the period and quest but no standing, so rank, seed and last battle
        // stay as they were.
        ReadArenaPeriod(json.quest_iname, json.end_at);
        return true;
    }

    public void SetGvGMaxActionNum(int num) => mGvGMaxActionNum = num;

    public void Deserialize(Json_Versus json)
    {
        mVersusPoint = json.point;
        foreach (var count in json.counts ?? [])
        {
            // An unknown name gives -1, which both setters ignore. The total is worked out: 7 wins
            // and 3 losses are stored as 7 and 10. Types missing from the answer keep their
            // counts.
            int type = Array.IndexOf(VersusTypes, count.type);
            SetVersusWinCount(type, count.win);
            SetVersusTotalCount(type, count.win + count.lose);
        }
    }

    public void Deserialize(JSON_PlayerGuild? json)
    {
        // Dropped first, so if reading fails the player counts as having no guild, not as still in
        // the old one.
        mPlayerGuild = null;
        if (json == null) return;
        var guild = new PlayerGuildData();
        if (Guarded(() => guild.Deserialize(json))) mPlayerGuild = guild;
    }

    public void Deserialize(JSON_Guild? json)
    {
        if (json == null)
        {
            mGuild = null;
            return;
        }
        // The existing object is read into again, so whoever holds it sees the new data; null from
        // the server is what removes it.
        var guild = mGuild ??= new GuildData();
        Guarded(() => guild.Deserialize(json));
    }

    public void Deserialize(JSON_PlayerCoinBuyUseBonusState[]? json)
    {
        // Cleared, not replaced, because CoinBuyUseBonusStateList hands out this very list.
        mCoinBuyUseBonusStateList.Clear();
        mCoinBuyUseBonusStateList.AddRange(MasterRows.Each<PlayerCoinBuyUseBonusState, JSON_PlayerCoinBuyUseBonusState>(
            json, (state, row) => state.Deserialize(row)));
    }

    public void Deserialize(JSON_PlayerCoinBuyUseBonusRewardState[]? json)
    {
        mCoinBuyUseBonusRewardStateList.Clear();
        mCoinBuyUseBonusRewardStateList.AddRange(
            MasterRows.Each<PlayerCoinBuyUseBonusRewardState, JSON_PlayerCoinBuyUseBonusRewardState>(
                json, (state, row) => state.Deserialize(row)));
    }

    public bool Deserialize(Json_AutoRepeatQuestData json, bool override_drop = false)
    {
        mAutoRepeatQuestProgress.Deserialize(json, override_drop);
        return true;
    }

    /// <summary>Equipment that units wear in one party only.</summary>
    public bool Deserialize(JSON_PartyOverWrite[]? json)
    {
        // Null leaves the stored equipment alone. Otherwise the rows are merged: a known party
        // number of the same type is updated, a new one is added, and parties not mentioned
        // remain.
        if (json == null) return false;
        mPartyOverWriteDatas ??= [];
        foreach (var source in json)
        {
            var type = UnitOverWriteUtility.String2OverWritePartyType(source.ptype);
            // Rows of a party type without a match here are skipped.
            if (type == eOverWritePartyType.None) continue;
            if (!mPartyOverWriteDatas.TryGetValue(type, out var parties)) mPartyOverWriteDatas[type] = parties = [];
            var party = parties.Find(known => known.PartyNo == source.party_no);
            if (party == null) parties.Add(party = new PartyOverWrite());
            party.Deserialize(source);
        }
        return true;
    }

    public void ClearPartyOverWriteDatas() => mPartyOverWriteDatas = null;

    private void ReadArenaPeriod(string quest_iname, long end_at)
    {
        // Besides the time, this changes the quest selected for the whole game, so reading an
        // arena answer replaces an earlier choice.
        GlobalVars.SelectedQuestID = string.IsNullOrEmpty(quest_iname) ? "" : quest_iname;
        // An end already past is stored as time 0: at server time 1000, an end of 900 becomes 0
        // and one of 1500 stays.
        mArenaEndAt = TimeManager.FromUnixTime(end_at != 0 && end_at < Network.GetServerTime() ? 0 : end_at);
    }
}
