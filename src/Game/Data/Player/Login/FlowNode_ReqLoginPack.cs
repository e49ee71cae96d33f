/*
 * Runs two requests in a row and leaves by pin 10 when both are worked in; offline it goes there
 * directly. OnSuccess decodes the first answer through Read, resets and refills quests, takes over
 * mission progress and then asks for new missions, whose answer goes to
 * TrophyProgressResponseCallback. Hub.mRelogin ties the steps together: it is sent with the first
 * request, decides whether old progress is thrown away, and is cleared only after the second
 * answer has been merged.
 */
using Jx;
using Vrn.Network.Encoding;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Fetches what else the game needs after signing in: progress in quests and missions, and what waits for the player.</summary>
[NodeType("System/Login/ReqLoginPack")]
[Pin(1, "Start", PinTypes.Input, 1)]
[Pin(10, "Success", PinTypes.Output, 10)]
public partial class FlowNode_ReqLoginPack : FlowNode_Network
{
    private static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        if (Network.Mode == Network.EConnectMode.Offline)
        {
            Success();
            return;
        }
        // Must be set before the request is built, since the request is sent with this method and
        // Read later picks its decoder by the same field.
        SerializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        ExecRequest(new ReqLoginPack(ResponseCallback, SerializeCompressMethod, Hub.mRelogin));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Read(www) is not { } json)
        {
            OnRetry();
            return;
        }
        GlobalVars.MultiTowerCMS = null;
        // Old quest state goes before the new is read, so that nothing from before this login
        // remains where the answer is silent.
        Hub.Player.ResetQuestChallenges();
        Hub.ResetJigenQuests(resetKeyQuest: true);
        if (!Hub.Deserialize(json.quests))
        {
            OnFailed();
            return;
        }

        var missions = Hub.Player.TrophyData;
        // On a relogin the missions of the earlier session are still in memory. Those that the
        // answer names are deleted first, so that the calls below register them afresh.
        if (Hub.mRelogin)
        {
            missions.DeleteTrophies(json.trophyprogs);
            missions.DeleteTrophies(json.bingoprogs);
            Hub.Player.GuildTrophyData.ClearTrophies();
            Hub.Player.ClearPartyOverWriteDatas();
        }
        reflectTrophyProgs(json.trophyprogs);
        reflectTrophyProgs(json.bingoprogs);
        // Comes after the server's progress, so that the player's own login count is what stands
        // in the end.
        reflectLoginTrophyProgs();

        // Zero means that the answer names no channel, and the stored choice stays; the same holds
        // for the support unit below.
        if (json.channel != 0) GlobalVars.CurrentChatChannel.Set(json.channel);
        if (json.support != 0) GlobalVars.SelectedSupportUnitUniqueID.Set(json.support);
        FlowNode_Variable.Set("REDRAW_GACHA_PENDING", json.is_pending == 1 ? "1" : "0");
        FlowNode_Variable.Set("SHOW_CHAPTER", "0");
        Hub.Deserialize(json.combat_powers);
        FlowNode_IsImmediatelyAfterLoginHotDeal.SetImmediatelyAfterLogin(true);
        LoginNewsInfo.SetPubInfo(json.pubinfo);
        Network.RemoveAPI();
        // The node is not done yet: Success is left to the callback of this second request.
        ExecRequest(new ReqNewTrophyProgress(TrophyProgressResponseCallback));
    }

    public void TrophyProgressResponseCallback(WWWResult www)
    {
        if (HasCommonError(www)) return;
        // The text is parsed only if the network reports no error; an unreadable body is retried
        // in the same way as an error.
        if (Network.IsError || ReadJson<JSON_NewTrophyResponse>(www) is not { } json)
        {
            OnRetry();
            return;
        }
        if (json.trophies != null)
        {
            Hub.Deserialize(json.trophies.progress, false);
            Hub.Player.MarkTrophiesEnded(json.trophies.claimed);
        }
        Network.RemoveAPI();
        if (json.trophies != null)
        {
            // Called once progress and claimed missions are merged, so that the login is counted
            // on top of the server's state.
            Hub.Player.OnLogin();
            Hub.mRelogin = false;
        }
        Success();
    }

    /// <summary>Takes over progress in missions. Those of one kind share their count, also when some are new.</summary>
    private static void reflectTrophyProgs(JSON_TrophyProgress[]? progs)
    {
        var missions = Hub.Player.TrophyData;
        var shared = new Dictionary<TrophyConditionTypes, List<JSON_TrophyProgress>>();
        foreach (var prog in progs ?? [])
        {
            if (Hub.MasterParam.GetTrophy(prog.iname) is not { } trophy)
            {
                DebugUtility.LogWarning("存在しないミッション:" + prog.iname);
                continue;
            }
            // The first objective alone decides the kind; a mission without objectives counts as
            // none.
            var kind = trophy.Objectives.FirstOrDefault()?.type ?? TrophyConditionTypes.none;
            if (TrophyConditionTypesEx.IsExtraClear(kind))
            {
                if (!shared.TryGetValue(kind, out var known)) shared[kind] = known = [];
                known.Add(prog);
            }
            missions.RegistTrophyStateDictByProg(trophy, prog);
            if (kind == TrophyConditionTypes.logincount_periodoftime && missions.GetTrophyCounter(trophy) is { IsCompleted: true } done) done.IsDirty = true;
        }
        // Needs the finished groups, so it follows the loop. If the first and third entries are of
        // one extra kind and the second is not, that kind's list holds the first and third.
        missions.CreateInheritingExtraTrophy(shared);
    }

    private static void reflectLoginTrophyProgs()
    {
        foreach (var objective in Hub.MasterParam.GetTrophiesOfType(TrophyConditionTypes.logincount))
            Hub.Player.TrophyData.SetTrophyCounter(objective, Hub.Player.LoginCount);
    }

    private JSON_ReqLoginPackResponse? Read(WWWResult www)
    {
        if (SerializeCompressMethod == ESerializeCompressMethod.JSON) return Network.IsError ? null : ReadJson<JSON_ReqLoginPackResponse>(www);
        var answer = SerializerCompressorHelper.Decode<MP_ReqLoginPackResponse>(
            www.rawResult!, true, GetCompressModeFromSerializeCompressMethod(SerializeCompressMethod));
        // A status in the body is turned into a network error, so that the check below returns
        // null for it too.
        if (answer.stat != 0) Network.SetServerMetaDataAsError((Network.EErrCode)answer.stat, answer.stat_msg);
        return Network.IsError ? null : answer.body;
    }

    /// <summary>
    /// Gives null for a text that cannot be parsed, after logging the exception, and both answers
    /// then end in OnRetry.
    /// </summary>
    private static T? ReadJson<T>(WWWResult www) where T : class
    {
        try
        {
            return JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<T>>(www.text ?? "").body;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return null;
        }
    }

    private void Success()
    {
        PlayerPrefsUtility.SetString("LastLoginTime", TimeManager.DeviceTime.ToString("O", GameUtility.CultureSetting));
        Finish(10);
    }
}
