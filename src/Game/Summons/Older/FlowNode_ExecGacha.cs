/*
 * Runs one summon from the pressed button to the end of its scene. OnActivate turns the pin into a
 * mode, checks the purse and sends the request that Ask makes; Take stores the names and counts of
 * the answer. Done draws from the tables instead when offline, tells the player record about the
 * summon and starts Show. Show opens the scene, hands it the results and waits until it is gone,
 * and then the node finishes. The mode and the results are kept in fields between these steps, so
 * one summon must end before the next begins.
 */
using System.Collections;

namespace VIDA;

/// <summary>
/// The plain way to summon: one of four, for gold or gems, whose results come in a scene of their own. A server is asked for what <see cref="Offers"/>
/// names; without one, tables on the device are drawn from.
/// </summary>
[NodeType("System/Gacha/ExecGacha", DefaultNodeColor)]
[Pin(ForGold, "ノーマルガチャ", PinTypes.Input, 10), Pin(TenForGold, "ノーマルガチャ10連", PinTypes.Input, 11)]
[Pin(ForCoins, "レアガチャ", PinTypes.Input, 20), Pin(TenForCoins, "レアガチャ10連", PinTypes.Input, 21), Pin(Vip, "VIPガチャ", PinTypes.Input, 30)]
[Pin(Success, "Success", PinTypes.Output, Success), Pin(Failure, "Failed", PinTypes.Output, Failure)]
[Pin(GoldShort, "ゴールド不足", PinTypes.Output, GoldShort), Pin(CoinShort, "コイン不足", PinTypes.Output, CoinShort)]
[Pin(UsedUp, "Used up", PinTypes.Output, UsedUp)]
public class FlowNode_ExecGacha : RequestNode<Json_GachaResult>
{
    public const int Success = 4, Failure = 5, GoldShort = 6, CoinShort = 7, UsedUp = 8;
    public const int ForGold = 10, TenForGold = 11, ForCoins = 20, TenForCoins = 21, Vip = 30;

    // Ten cost as much as nine.
    public const int GACHA_GOLD_COST = 1000, GACHA_GOLD_MANY_COST = 9 * GACHA_GOLD_COST, GACHA_COIN_COST = 1, GACHA_COIN_MANY_COST = 9 * GACHA_COIN_COST;

    private const float FadeSeconds = 1;

    public string GachaScene_Normal = "", GachaScene_NormalX = "", GachaScene_Rare = "", GachaScene_RareX = "", GachaScene_VIP = "";

    /// <summary>The summons that a server is asked for, in the order of <see cref="GachaModes"/>.</summary>
    public string[] Offers = [];

    private GachaModes mGachaMode;
    private string[] mGachaResult = [];
    private int[]? mGachaNums;
    private GachaScene? mGachaScene;

    public enum GachaModes
    {
        Normal = 0,
        NormalX = 1,
        Rare = 2,
        RareX = 3,
        VIP = 4,
    }

    /// <summary>
    /// Relies on the order of GachaModes: everything from Rare on is paid in coins.
    /// </summary>
    private bool IsRare => mGachaMode >= GachaModes.Rare;
    private int Count => mGachaMode is GachaModes.NormalX or GachaModes.RareX ? 10 : 1;
    /// <summary>
    /// The last case serves RareX; OnActivate never sets VIP.
    /// </summary>
    private int Price => mGachaMode switch
    {
        GachaModes.Normal => GACHA_GOLD_COST,
        GachaModes.NormalX => GACHA_GOLD_MANY_COST,
        GachaModes.Rare => GACHA_COIN_COST,
        _ => GACHA_COIN_MANY_COST,
    };

    public override void OnActivate(int pinID)
    {
        if (Enabled) return; // a second press must not pay twice
        // The position in this array becomes the mode, so it must keep the order of GachaModes:
        // TenForCoins stands at 3, which is RareX. Any other pin gives -1 and goes no further than
        // this block.
        if (Array.IndexOf([ForGold, TenForGold, ForCoins, TenForCoins], pinID) is var mode && mode < 0)
        {
            Finish(pinID == Vip ? Success : Failure);
            return;
        }
        mGachaMode = (GachaModes)mode;
        if (IsRare && Player.Coin < Price) Finish(CoinShort);
        else if (!IsRare && Player.Gold < Price) Finish(GoldShort);
        else Send(Ask, Success);
    }

    /// <summary>
    /// A list that is too short and an empty name both end in Failure instead of an exception.
    /// </summary>
    protected override WebAPI? Ask() => Offers.ElementAtOrDefault((int)mGachaMode) is { Length: > 0 } offer ? new ReqGachaExec(offer, ResponseCallback) : Skip(Failure);

    /// <summary>
    /// An answer without drops gives empty arrays. Names and counts share their index, which
    /// GachaScene depends on.
    /// </summary>
    protected override void Take(Json_GachaResult body)
    {
        Hub.Deserialize(body);
        (mGachaResult, mGachaNums) = ([.. (body.add ?? []).Select(static drop => drop.iname)], [.. (body.add ?? []).Select(static drop => drop.num)]);
    }

    protected override void OnEmpty() => OnBroken();
    /// <summary>
    /// Leave only returns the action, as On needs it; the second pair of brackets runs it here.
    /// </summary>
    protected override void OnBroken() => Leave(Failure)();

    protected override Action On(Network.EErrCode code) => code switch
    {
        Network.EErrCode.NoGacha => OnFailed,
        Network.EErrCode.GachaLimitCntOver => Leave(UsedUp),
        _ => Refuse,
    };

    protected override void Done(int pin)
    {
        // A failure ends here, before anything is drawn, paid or shown.
        if (pin == Failure)
        {
            Finish(pin);
            return;
        }
        // With a server the gains came in Take; drawing here as well would give them twice.
        if (IsOffline) Draw();
        Player.OnGacha(IsRare ? GachaTypes.Rare : GachaTypes.Normal, Count);
        // Makes OnActivate turn further presses away while Show is running.
        Enabled = true;
        StartTask(Show(pin));
    }

    private void Draw()
    {
        var tables = new GachaOffline();
        mGachaNums = null; // one of each
        // Draws are independent, so a name can come more than once. Names that the master data
        // doesn't know bring no gain below, but they stay in the result and reach the scene.
        mGachaResult = [.. Enumerable.Range(0, Count).Select(_ => tables.ExecGacha(IsRare ? "Gacha_kakin" : "Gacha_gold") ?? "")];
        if (IsRare)
        {
            foreach (string unit in mGachaResult.Where(Master.ContainsUnitID)) Player.GainUnit(unit);
            Player.DEBUG_CONSUME_COIN(Price);
        }
        else
        {
            foreach (string item in mGachaResult.Where(item => Master.GetItemParam(item) is not null)) Player.GainItem(item, 1);
            // Charged once for the whole draw: ten for gold take 9 * 1000 = 9000.
            Player.DEBUG_ADD_GOLD(-Price);
        }
    }

    /// <summary>Goes on once the player has left the scene.</summary>
    private IEnumerator Show(int pin)
    {
        string scene = mGachaMode switch
        {
            GachaModes.Normal => GachaScene_Normal,
            GachaModes.NormalX => GachaScene_NormalX,
            GachaModes.Rare => GachaScene_Rare,
            _ => GachaScene_RareX,
        };
        // Without a scene name the results aren't shown, and the node finishes straight away.
        if (scene != "")
        {
            CriticalSection.Enter(CriticalSections.SceneChange);
            yield return Open(scene);
            CriticalSection.Leave(CriticalSections.SceneChange); // else its buttons would be dead
            while (mGachaScene) yield return WaitFor.EndOfFrame;
        }
        // The wait above ends when GachaScene.Exit destroys the scene's object, or at once if no
        // GachaScene was found.
        Finish(pin);
    }

    private IEnumerator Open(string scene)
    {
        GameUtility.FadeOut(FadeSeconds);
        while (GameUtility.IsScreenFading) yield return WaitFor.EndOfFrame;
        // Forgets the scene of the summon before, so that the test after loading sees only what
        // this load brought. The listener has to be there before loading starts, or it would miss
        // the scene waking up.
        mGachaScene = null;
        SceneAwakeObserver.AddListener(OnSceneAwake);
        var load = AssetManager.LoadSceneAsync(scene, true);
        while (load?.canBeActivated == false) yield return WaitFor.EndOfFrame;
        load?.ActivateScene();
        while (load is { isDone: false }) yield return WaitFor.EndOfFrame;
        SceneAwakeObserver.RemoveListener(OnSceneAwake);
        if (mGachaScene)
        {
            // Done only when a scene was found, because it is that scene's Exit that shows the
            // canvases again.
            CanvasStack.HideCanvases(this.InParents<CanvasStack>()?.Priority ?? -1);
            // This call is what GachaScene.Build waits for, so it may come after the scene has
            // started.
            if (IsRare) mGachaScene!.DropUnits(mGachaResult, mGachaNums);
            else mGachaScene!.DropItems(mGachaResult, mGachaNums);
        }
        GameUtility.FadeIn(FadeSeconds);
        while (GameUtility.IsScreenFading) yield return WaitFor.EndOfFrame;
    }

    /// <summary>
    /// A root without a GachaScene doesn't wipe out one that was found before.
    /// </summary>
    private void OnSceneAwake(GameObject root) => mGachaScene = root.Get<GachaScene>() ?? mGachaScene;
}
