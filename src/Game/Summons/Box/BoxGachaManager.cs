/*
 * Decides whether a draw from the box may go ahead and shows its price. Pins arrive in OnActivate,
 * which answers with the pin for the next step or for what stands in the way, while Refresh fills
 * the cost displays and buttons. Both work from CurrentBoxGachaStatus, which has to be set before
 * they are of use and is dropped with the screen. That status keeps what the server last answered
 * and works out the possible draws from what the player holds at the moment of asking.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>The screen of a box of prizes: it checks what the player wishes against the box, and shows what a draw costs.</summary>
[NodeType("UI/BoxGachaManager", DefaultNodeColor)]
[Pin(InRefresh, "IN 表示更新", PinTypes.Input), Pin(Refreshed, "OT 表示更新完了", PinTypes.Output)]
[Pin(InSingle, "IN 1回交換を選択", PinTypes.Input), Pin(OutSingle, "OT 1回交換を選択", PinTypes.Output)]
[Pin(InMulti, "IN N回交換を選択", PinTypes.Input), Pin(OutMulti, "OT N回交換を選択", PinTypes.Output)]
[Pin(InAgain, "IN リザルトから交換を選択", PinTypes.Input)]
[Pin(Empty, "OT 交換しようとしたがBOXが空", PinTypes.Output), Pin(CostShort, "OT 交換しようとしたがコスト不足", PinTypes.Output)]
[Pin(InContents, "IN 現在の排出状況を表示", PinTypes.Input), Pin(InContents + 1, "OT 現在の排出状況を表示)", PinTypes.Output)]
[Pin(InLineup, "IN 全ステップの詳細を表示", PinTypes.Input), Pin(InLineup + 1, "OT 全ステップの詳細を表示", PinTypes.Output)]
[Pin(InReset, "IN BOXをリセットする", PinTypes.Input)]
[Pin(ResetEarly, "OT BOXをリセットする（BOX内が空じゃない）", PinTypes.Output), Pin(ResetEmpty, "OT BOXをリセットする（BOX内が空）", PinTypes.Output)]
public class BoxGachaManager : FlowNodePersistent
{
    public const int SELECT_SINGLE = 1, SELECT_MULTI_MAX = 10, SELECT_MAX = 100;
    public const int InRefresh = 0, Refreshed = 1, InSingle = 10, InMulti = 11, OutSingle = 12, OutMulti = 13, InAgain = 14, Empty = 15, CostShort = 16;
    public const int InContents = 20, InLineup = 30, InReset = 40, ResetEarly = 41, ResetEmpty = 42;

    public Button m_SingleButton, m_MultiButton, m_ResultButton, m_ResetButton;
    public GameObject m_Cost, m_CostResult;

    /// <summary>Shows whose event it is: the boss.</summary>
    public RawImage? m_TopImage;

    /// <summary>Full, or else empty.</summary>
    public ImageArray? m_Barrel;

    private bool m_LastSelectExecSingle, m_LastMultiToucheEnabled;

    public enum BoxGachaCostType : byte { None, Gold, Coin, Item }

    public static BoxGachaStatus? CurrentBoxGachaStatus { get; set; }

    public override void OnActivate(int pinID)
    {
        var box = CurrentBoxGachaStatus;
        switch (pinID)
        {
            case InRefresh:
                if (box != null) Refresh(box);
                ActivateOutputLinks(Refreshed);
                break;
            // Without a box these pins fire no output at all.
            case InSingle or InMulti or InAgain when box != null:
                // Drawing again from the results repeats the last kind of choice, so the flag is
                // left as it was.
                if (pinID != InAgain) m_LastSelectExecSingle = pinID == InSingle;
                if (!m_LastSelectExecSingle) box.LastSelectedValue = box.MultiCount; // what the button says is where the choice begins
                // The price of one draw is enough to check, since MultiCount comes down to what
                // can be paid. Cost is looked at first: an empty box that the player can't pay for
                // leads to CostShort.
                ActivateOutputLinks(box.IsCostShort(false) ? CostShort : box.IsBoxEmpty ? Empty : m_LastSelectExecSingle ? OutSingle : OutMulti);
                break;
            // The output is numbered one above its input: 20 answers with 21, 30 with 31.
            case InContents or InLineup: ActivateOutputLinks(pinID + 1); break;
            case InReset when box != null: ActivateOutputLinks(box.IsBoxEmpty ? ResetEmpty : ResetEarly); break;
        }
    }

    /// <summary>
    /// The right side is read in full before anything is assigned, so the old setting is kept for
    /// OnDisable to put back, and only then turned off.
    /// </summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        (m_LastMultiToucheEnabled, VIDA_TouchInputModule.TakesSecondFinger) = (VIDA_TouchInputModule.TakesSecondFinger, false);
    }

    protected override void OnDisable()
    {
        VIDA_TouchInputModule.TakesSecondFinger = m_LastMultiToucheEnabled;
        base.OnDisable();
    }

    /// <summary>
    /// Being static, the status would outlive the screen and be taken for the box of the next one.
    /// </summary>
    protected override void OnDestroy() => CurrentBoxGachaStatus = null;

    private void Refresh(BoxGachaStatus box)
    {
        foreach (var values in new[] { m_Cost, m_CostResult }.Select(static display => display.Get<SerializeValueBehaviour>()!.m_List))
        {
            values.SetActive("cost_item_obj", box.CostType == BoxGachaCostType.Item);
            values.SetActive("cost_coin_obj", box.CostType == BoxGachaCostType.Coin);
            values.SetActive("cost_gold_obj", box.CostType == BoxGachaCostType.Gold);
            Put(values.GetComponent<Label>("amount"), box.Holdings);
        }
        // The button on the results shows the count and price of the last choice, because pressing
        // it repeats that choice.
        foreach (var (button, single) in new[] { (m_SingleButton, true), (m_MultiButton, false), (m_ResultButton, m_LastSelectExecSingle) })
        {
            var values = button.Get<SerializeValueBehaviour>()!.m_List;
            Put(values.GetComponent<Label>("count"), single ? SELECT_SINGLE : box.MultiCount);
            Put(values.GetComponent<Label>("cost"), single ? box.CostValue : box.MultiCost);
            Allow(button, !box.IsBoxEmpty && !box.IsCostShort(false));
            // Where the box is empty and the cost is short as well, the empty box is the reason
            // given.
            button.Get<WhyNot>()?.Reason = box.IsBoxEmpty ? "sys.FAIR_DIP_EMPTY" : "sys.FAIR_DIP_SHORT";
        }
        Allow(m_ResetButton, box.IsReset);
        if (m_Barrel) m_Barrel!.ImageIndex = box.IsBoxEmpty ? 1 : 0;
        // Without a boss the picture stays as it is.
        if (m_TopImage && MapEvents.Shown?.Mode(QuestDifficulties.Normal)?.BossUnitParam is { } boss)
            m_TopImage!.Texture = AssetManager.Load<Texture2D>(AssetPath.UnitSkinImage(boss, null, null));
        Rebind(GameObject, box.CostType == BoxGachaCostType.Item ? MasterNow.GetItemParam(box.CostIname) : null);
    }

    /// <summary>
    /// Counts and prices are worked out anew at each reading, so they follow the player's holdings
    /// without another answer from the server.
    /// </summary>
    public class BoxGachaStatus
    {
        public string Iname { get; private set; } = "";
        public int Step { get; private set; }
        public int Total { get; private set; }
        public int Remain { get; private set; }
        public bool IsReset { get; private set; }
        public BoxGachaCostType CostType { get; private set; }
        public string CostIname { get; private set; } = "";
        public int CostValue { get; private set; }

        /// <summary>The prizes of the last draw.</summary>
        public List<GachaDropData> Drops { get; private set; } = [];
        public int LastSelectedValue { get; set; } = 1;

        public bool IsBoxEmpty => Remain < 1;
        /// <summary>
        /// Also true where no draw is possible, as MultiCount is then ten; it is false only when
        /// exactly one can be made.
        /// </summary>
        public bool IsSelectMulti => MultiCount > 1;

        /// <summary>As many draws as can be made at once, up to ten; and ten where none can.</summary>
        public int MultiCount => CalcMaxExec(SELECT_MULTI_MAX) is > 0 and var count ? count : SELECT_MULTI_MAX;
        /// <summary>
        /// Where no draw is possible this is the price of ten: at 300 each, 3000.
        /// </summary>
        public int MultiCost => MultiCount * CostValue;

        public int Holdings => CostType switch
        {
            BoxGachaCostType.Gold => PlayerNow.Gold,
            BoxGachaCostType.Coin => PlayerNow.Coin,
            BoxGachaCostType.Item => PlayerNow.GetItemAmount(CostIname),
            _ => 0,
        };

        /// <summary>
        /// The least of what can be paid, what is asked and what is left: holding 1250 at 300 each
        /// pays for 4, but with 3 left in the box the answer is 3. A cost of 0 gives 0, which also
        /// avoids dividing by it.
        /// </summary>
        public int CalcMaxExec(int most) => CostValue == 0 ? 0 : Math.Min(Holdings / CostValue, Math.Min(most, Remain));

        /// <summary>
        /// For many draws, 3 possible ones at 300 need 900, which is covered by definition. Holding
        /// 200, none is possible, the count goes back to ten, and 3000 is short.
        /// </summary>
        public bool IsCostShort(bool is_multi) => Holdings < (is_multi ? MultiCost : CostValue);

        /// <summary>
        /// Takes the answers to a reset, a draw and a status request alike, for all of them carry
        /// the counts. Only a status brings the cost, so one has to be read before prices mean
        /// anything.
        /// </summary>
        public void Deserialize(ReqBoxReset.Response answer)
        {
            Iname = answer.box_iname;
            Step = answer.step;
            Total = answer.total_num;
            Remain = answer.remain_num;
            IsReset = answer.is_reset_enable == 1;
            // An answer without prizes leaves those of the last draw in place.
            if (answer is ReqBoxExec.Response { add.Length: > 0 } draw) Drops = GachaDropData.ReadAll(draw.add);
            if (answer is not ReqBoxStatus.Response { cost: { } cost }) return;
            // A cost type not known here keeps the former one.
            CostType = cost.cost_type switch { "item" => BoxGachaCostType.Item, "gold" => BoxGachaCostType.Gold, "coin" => BoxGachaCostType.Coin, _ => CostType };
            (CostIname, CostValue) = (cost.iname, cost.num);
        }
    }
}
