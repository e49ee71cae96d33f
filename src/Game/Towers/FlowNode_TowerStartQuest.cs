/*
 * Sends the request that opens or resumes a tower battle and turns the answer into a battle scene.
 * OnActivate gets the request from Beginning or Resumption, and OnSuccess later reads the body,
 * restores the climb if the battle was resumed, and starts the scene. The field btlID joins the
 * two halves: 0 stands for a new battle, while another value selects the larger response type and
 * lets Refused put the id back.
 */
using static VIDA.JSON_ReqTowerResuponse;
using static VIDA.Network;

namespace VIDA;

/// <summary>Starts the chosen floor's battle, or goes on with the one that was left open.</summary>
[NodeType("System/Quest/TowerStart")]
[Pin(PIN_OUT_TOWER_ERROR, "TowerError", PinTypes.Output, 7)]
public class FlowNode_TowerStartQuest : FlowNode_StartQuest
{
    public const int PIN_OUT_TOWER_ERROR = 7;

    /// <summary>Of the battle that is resumed, else 0.</summary>
    private long btlID;

    public class Json_TowerBtlInfo : Json_BtlInfo
    {
        public string tower_iname, floor_iname;

        public override RandDeckResult[]? GetDeck() => lot_enemies;
        public override QuestParam? GetQuestParam() => Hub.FindQuest(floor_iname);
    }

    public class Json_TowerStartQuest
    {
        public long btlid;
        public Json_TowerBtlInfo? btlinfo;
        public int[]? missions, missions_val;
        public JSON_TrophyProgress[]? guild_trophies;
    }

    /// <summary>A battle that was left open, with the climb around it.</summary>
    public class Json_TowerResume : Json_TowerStartQuest
    {
        public Json_TowerPlayerUnit[]? pdeck;
        public Json_TowerEnemyUnit[]? edeck;
        public byte round;
    }

    private static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        // Stands before the pin check, so even an activation that is then ignored has this effect.
        Hub.ForgetCompany();
        if (pinID is not (PIN_IN_LOAD or PIN_IN_RESUME) || Enabled) return;
        // Has to be read before Resumption, which sets the global id to 0.
        btlID = pinID == PIN_IN_RESUME ? GlobalVars.BtlID : 0;
        // Beginning gives null when offline or when the quest is unknown. At this point neither
        // Enabled nor the critical section is set, so there is nothing to undo.
        if ((pinID == PIN_IN_RESUME ? Resumption() : Beginning()) is not { } request) return;
        Enabled = true;
        CriticalSection.Enter(CriticalSections.SceneChange);
        GlobalVars.SelectedPartyIndex.Set((int)PlayerPartyTypes.Tower);
        Hub.Player.SetPartyCurrentIndex((int)PlayerPartyTypes.Tower);
        ExecRequest(request);
    }

    public override void OnSuccess(WWWResult www)
    {
        if (IsError)
        {
            Refused();
            return;
        }
        // Only a resumed battle is read with decks and round. A body without btlinfo counts as
        // unreadable and goes to OnRetry.
        if ((btlID == 0 ? ReadBody<Json_TowerStartQuest>(www) : ReadBody<Json_TowerResume>(www)) is not { btlinfo: { } info } body)
        {
            OnRetry();
            return;
        }
        RemoveAPI();
        if (body is Json_TowerResume resumed)
        {
            var climb = Hub.TowerResuponse;
            climb.Deserialize(resumed.pdeck);
            climb.Deserialize(resumed.edeck);
            (climb.round, climb.TowerID, GlobalVars.SelectedTowerID) = (resumed.round, info.tower_iname, info.tower_iname);
        }
        // The assignment within the lookup also gives the battle info its qid, and does so even if
        // no quest is found.
        if (Hub.FindQuest(info.qid = info.floor_iname) is { } quest)
        {
            // The position in the array is the mission's number: [1, 0, 1] sets missions 0 and 2
            // and clears 1. A missing array changes nothing.
            foreach (var (i, done) in (body.missions ?? []).Index()) quest.SetMissionFlag(i, done == 1);
            foreach (var (i, value) in (body.missions_val ?? []).Index()) quest.SetMissionValue(i, value);
        }
        if (body.guild_trophies != null) Hub.Player.GuildTrophyData.OverwriteGuildTrophyProgress(body.guild_trophies, true);
        StartTask(StartScene(new Json_Battle { btlid = body.btlid, btlinfo = info }));
    }

    private WebAPI Resumption()
    {
        GlobalVars.BtlID.Set(0);
        GlobalVars.BtlIDStatus.Set(true);
        return BattleKind.Of(QuestTypes.Tower).Resume(btlID, ResponseCallback);
    }

    private WebAPI? Beginning()
    {
        // A quest set on the node outranks the chosen one and drops the chosen friend.
        if (!string.IsNullOrEmpty(QuestID)) (GlobalVars.SelectedQuestID, GlobalVars.SelectedFriendID) = (QuestID, "");
        bool online = !PlayOffline && Mode != EConnectMode.Offline;
        var choice = Hub.FindQuest(GlobalVars.SelectedQuestID) is { } quest ? BattleChoice.Made(quest) : null;
        return online ? choice?.Kind.Start(choice, ResponseCallback) : null;
    }

    private void Refused()
    {
        if (ErrCode is EErrCode.UnSelectable or EErrCode.OutOfDateQuest or EErrCode.ChallengeLimit) Refuse();
        else if (ErrCode != EErrCode.NotExist_tower || btlID == 0) TowerErrorHandle.Error(this);
        else
        {
            // Reached only when a resumed battle meets NotExist_tower. Resumption has zeroed the
            // global id, so it is restored before the flow goes on at the error pin.
            GlobalVars.BtlID.Set(btlID);
            CriticalSection.Leave(CriticalSections.SceneChange);
            RemoveAPI();
            ResetError();
            Finish(PIN_OUT_TOWER_ERROR);
        }
    }
}
