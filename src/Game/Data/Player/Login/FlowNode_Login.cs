using System.Collections;
using Jx;
using Vrn.Network.Encoding;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Signs the player in and takes over all that belongs to them.</summary>
[NodeType("System/Login/Login")]
[Pin(10, "Start", PinTypes.Input, 10)]
[Pin(PIN_PLAYNEW, "Success To PlayNew", PinTypes.Output, PIN_PLAYNEW)]
[Pin(PIN_SETNAME, "Success To SetName", PinTypes.Output, PIN_SETNAME)]
[Pin(PIN_PLAYER, "Success To ReqBtlCom", PinTypes.Output, PIN_PLAYER)]
[Pin(PIN_TITLE, "Reset to Title", PinTypes.Output, PIN_TITLE)]
[Pin(PIN_BANNED, "No Login Indefinitely", PinTypes.Output, PIN_BANNED)]
[Pin(PIN_SUSPENDED, "No Login until Specified Date", PinTypes.Output, PIN_SUSPENDED)]
public partial class FlowNode_Login : FlowNode_Network
{
    public const int PIN_PLAYNEW = 1, PIN_SETNAME = 2, PIN_PLAYER = 3, PIN_TITLE = 4, PIN_BANNED = 5, PIN_SUSPENDED = 6;

    private static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        if (pinID != 10) return;
        if (Network.Mode == Network.EConnectMode.Offline)
        {
            Finish(PIN_PLAYER);
            return;
        }
        SerializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        if (Hub.mRelogin)
        {
            ExecRequest(new ReqReLogin(ResponseCallback, SerializeCompressMethod));
        }
        else
        {
            Hub.Player.ClearUnits();
            Hub.Player.ClearItems();
            ExecRequest(new ReqLogin(ResponseCallback, SerializeCompressMethod));
        }
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        if (!Read(www, out var json))
        {
            OnFailed();
            return;
        }
        if (json?.player == null)
        {
            Network.RemoveAPI();
            StartOver();
            return;
        }

        GlobalVars.CustomerID = json.cuid;
        if (json.status != 0)
        {
            Network.RemoveAPI();
            GlobalVars.BanStatus = json.status;
            Finish(json.status == 1 ? PIN_BANNED : PIN_SUSPENDED);
            return;
        }

        (Hub.Player.LoginDate, Hub.Player.TutorialFlags) = (TimeManager.ServerTime, json.tut);
        TakeInParts(Apply(json, Hub.mRelogin), isSound =>
        {
            if (isSound) Enter(json);
            else Finish(PIN_TITLE);
        });
    }

    private void Enter(Json_PlayerDataAll json)
    {
        GlobalVars.BtlID.Set(json.player.btlid);
        if (!string.IsNullOrEmpty(json.player.btltype)) GlobalVars.QuestType = QuestParam.ToQuestType(json.player.btltype);
        GameUtility.Config_OkyakusamaCode = json.cuid;
        RememberOnce(PlayerPrefsUtility.HOME_LASTACCESS_PLAYER_LV, Hub.Player.Lv);
        RememberOnce(PlayerPrefsUtility.HOME_LASTACCESS_VIP_LV, Hub.Player.VipRank);
        Hub.PostLogin();
        Finish(string.IsNullOrEmpty(Hub.Player.Name) ? PIN_SETNAME : PIN_PLAYER);
    }

    /// <summary>False after an error; nothing comes with a device that has no player.</summary>
    private bool Read(WWWResult www, out Json_PlayerDataAll? json)
    {
        json = null;
        if (SerializeCompressMethod == ESerializeCompressMethod.JSON)
        {
            if (Network.IsError) return false;
            try
            {
                json = JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<Json_PlayerDataAll>>(www.text ?? "").body;
                return true;
            }
            catch (Exception e)
            {
                DebugUtility.LogException(e);
                return false;
            }
        }
        var answer = SerializerCompressorHelper.Decode<MP_PlayerDataAll>(
            www.rawResult!, true, GetCompressModeFromSerializeCompressMethod(SerializeCompressMethod));
        if (answer.stat != 0) Network.SetServerMetaDataAsError((Network.EErrCode)answer.stat, answer.stat_msg);
        json = answer.body;
        return !Network.IsError;
    }

    /// <summary>The device has no player yet.</summary>
    private void StartOver()
    {
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.HOME_LASTACCESS_PLAYER_LV, 0);
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.HOME_LASTACCESS_VIP_LV, 0);
        Hub.Player.TrophyData.ClearTrophies();
        Finish(PIN_PLAYNEW);
    }

    /// <summary>During a run, sections that didn't come leave what is there.</summary>
    private static IEnumerator Apply(Json_PlayerDataAll json, bool relogin)
    {
        Hub.Player.Deserialize(json.player.bonds, true);
        Hub.Deserialize(json.player);
        Section(json.items, Hub.Deserialize);
        AdventureManager.SetAdvData(json.player.adventure_areas); // the units' status counts the areas' levels
        yield return null;
        foreach (var units in InParts(json.units))
        {
            Hub.Player.TakeUnits(units);
            yield return null;
        }
        Hub.Player.UpdateTotalCombatPower();
        AdventureManager.RefreshAdvData(json.player.adventure_areas); // and the areas name their units
        yield return null;
        Section(json.parties, Hub.Deserialize);
        Section(json.notify, Hub.Deserialize);
        yield return null;
        Section(json.artifacts, artifacts => Hub.Deserialize(artifacts));
        Section(json.skins, Hub.Deserialize);
        Section(json.vs, Hub.Deserialize);
        if (json.tips != null) Hub.mTips = [.. json.tips];
        Section(json.player_guild, Hub.Deserialize);
        Section(json.expansions, Hub.Player.Deserialize);
        CoinBuyUseBonusWindow.ResetParam();
        FlowNode_ExpireItemNotify.ResetParam();
        FlowNode_ExpireItemNotify.Deserialize(json.expire_items);
        if (relogin) yield break;
        Hub.Player.SetRuneStorageNum(json.rune_storage);
        Hub.Player.SetRuneStorageUsedNum(json.rune_storage_used);
        Hub.Player.Deserialize(json.story_ex_challenge);

        void Section<T>(T? section, Action<T?> apply) where T : class
        {
            if (section != null || !relogin) apply(section);
        }
    }

    /// <summary>A few units at a time, and at least one part: a player without units has an empty list.</summary>
    internal static IEnumerable<Json_Unit[]> InParts(Json_Unit[]? units) => (units ?? []).Chunk(4).DefaultIfEmpty([]);

    private static void RememberOnce(string key, int value)
    {
        if (!PlayerPrefsUtility.HasKey(key)) PlayerPrefsUtility.SetInt(key, value);
    }
}
