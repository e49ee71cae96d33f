/*
 * Shows the bonus gifts of the last summon in a window of their own and tells the flow when that
 * is over. StartBonus plays them with animation, ShowBonusAgain brings them back without it, and
 * both run ShowBonus, which ends in FinishBonus. showsBonus blocks a second run meanwhile, and
 * mIsAnimSkipFlag lets a tap hurry TurnOver along.
 */
using System.Collections;

namespace VIDA;

// What came on top of the results and waits in the mail.
[Pin(PIN_IN_START_BONUS, "オマケ表示スタート", PinTypes.Input, PIN_IN_START_BONUS)]
[Pin(PIN_OT_FINISHED_BONUS, "オマケ表示終了", PinTypes.Output, PIN_OT_FINISHED_BONUS)]
[Pin(PIN_IN_CLICK_BONUS, "オマケボタン", PinTypes.Input, PIN_IN_CLICK_BONUS)]
[Pin(PIN_IN_BONUS_ANIM_SKIP, "おまけ表示アニメーションスキップ", PinTypes.Input, PIN_IN_BONUS_ANIM_SKIP)]
[Pin(PIN_OT_SHOW_AUTODISASSEMBLY, "真理想札自動分解表示", PinTypes.Output, PIN_OT_SHOW_AUTODISASSEMBLY)]
public partial class GachaResultThumbnailWindow
{
    public const int PIN_IN_START_BONUS = 61, PIN_OT_FINISHED_BONUS = 70, PIN_IN_CLICK_BONUS = 71;
    public const int PIN_IN_BONUS_ANIM_SKIP = 500, PIN_OT_SHOW_AUTODISASSEMBLY = 550;

    /// <summary>From so many on, the list scrolls along while they turn over, and that can be skipped.</summary>
    private const int BONUS_SCROLL_LIST_NUM = 11;

    private const string BONUS_WINDOW_ICON = "icon", BONUS_WINDOW_ANIM_SKIP_BUTTON = "list_anim_skip_button";
    private const string BONUS_WINDOW_SINGLE_MSG = "single_msg", BONUS_WINDOW_MULTI_MSG = "multi_msg", BONUS_MSG_NAME = "name", BONUS_MSG_VALUE = "value";
    private const float BonusInterval = 0.1f;

    public string BonusWindowPrefab = "UI/GachaBonusWindow";
    public float WaitBonusWindow = 0.5f;
    public Transform? BonusRoot;

    private bool mIsAnimSkipFlag, showsBonus;

    public bool IsFinishedBonus { get; private set; }

    /// <summary>
    /// Needs at least one bonus, which StartBonus and ShowBonusAgain make sure of. The last one
    /// alone decides about coins. Several gifts ending in a coin show multi_msg and coin_msg
    /// together.
    /// </summary>
    private static void ShowBonusMessages(SerializeValueList parts, GachaDropData[] bonuses)
    {
        bool single = bonuses.Length == 1, coins = bonuses[^1].item?.type == EItemType.EventCoin;
        GameUtility.SetText(parts.GetGameObject(BONUS_MSG_NAME), bonuses[0].Name);
        // A unit or artifact shows 1; anything else shows num, but at least 1, so 5 gives 5 and 0
        // gives 1.
        GameUtility.SetText(parts.GetGameObject(BONUS_MSG_VALUE), $"{(bonuses[0] is { unit: null, artifact: null } ? Math.Max(bonuses[0].num, 1) : 1)}");
        parts.SetActive(BONUS_WINDOW_SINGLE_MSG, single);
        parts.SetActive(BONUS_WINDOW_MULTI_MSG, !single);
        parts.SetActive("coin_msg", coins);
        parts.SetActive("bonus_msg", single && !coins);
    }

    private void StartBonus()
    {
        if (showsBonus) return;
        // Answers at once when the bonuses have been shown or a unit is being looked at, so the
        // flow doesn't wait.
        if (IsFinishedBonus || m_UnitDetail.Active) Fire(PIN_OT_FINISHED_BONUS);
        else if (GachaResultData.dropMails.Length > 0) StartTask(ShowBonus(animated: true));
        else FinishBonus(first: true);
    }

    private void ShowBonusAgain()
    {
        if (GachaResultData.dropMails.Length == 0) Fire(PIN_OT_FINISHED_BONUS);
        else if (!showsBonus) StartTask(ShowBonus(animated: false));
    }

    /// <summary>
    /// first is true for a run from StartBonus. Only that one may lead on to the cards that were
    /// taken apart, and not while the result can still be drawn again.
    /// </summary>
    private void FinishBonus(bool first)
    {
        (IsFinishedBonus, showsBonus) = (true, false);
        SendOutputPin(first && GachaResultData.IsExistsAutoDisassemblyData && !GachaResultData.IsRedrawGacha);
    }

    private void SendOutputPin(bool isDisassembly) => Fire(isDisassembly ? PIN_OT_SHOW_AUTODISASSEMBLY : PIN_OT_FINISHED_BONUS);

    private void BonusSkipAnim() => mIsAnimSkipFlag = true;

    private IEnumerator ShowBonus(bool animated)
    {
        // Set ahead of the first wait, so that a press during loading starts no second window.
        showsBonus = true;
        var bonuses = GachaResultData.dropMails;
        var load = AssetManager.LoadAsync<GameObject>(BonusWindowPrefab);
        while (load is { isDone: false }) yield return null;
        if (animated) yield return WaitFor.Seconds(WaitBonusWindow);
        var window = load?.asset is GameObject template ? Objects.Copy(template, BonusRoot) : null;
        if (window?.Get<SerializeValueBehaviour>()?.list is not { } parts || parts.GetGameObject(BONUS_WINDOW_ICON)?.Get<GachaResultBonusIconNode>() is not { } pattern)
        {
            DebugUtility.LogError(window is null ? "おまけウィンドウのPrefab指定がありません." : "おまけのアイコン表示用のオブジェクトの指定がありません.");
            Objects.Destroy(window);
            // Without this showsBonus would stay true and the flow would wait for its pin.
            FinishBonus(animated);
            yield break;
        }
        ShowBonusMessages(parts, bonuses);
        GachaResultBonusIconNode[] icons = [.. bonuses.Select((drop, i) =>
        {
            var icon = Objects.Copy(pattern, pattern.Transform.Parent);
            if (!animated) icon.DeleteAnim();
            icon.Setup(drop, i);
            icon.GameObject.SetActive(true);
            return icon;
        })];
        if (animated) yield return TurnOver(window, parts, icons);
        while (window) yield return null;
        FinishBonus(animated);
    }

    private IEnumerator TurnOver(GameObject window, SerializeValueList parts, GachaResultBonusIconNode[] icons)
    {
        bool scrolls = icons.Length >= BONUS_SCROLL_LIST_NUM;
        // Forgets a tap left over from an earlier run.
        mIsAnimSkipFlag = false;
        while (window && !GameUtility.CompareAnimatorStateName(window, "opened")) yield return null;
        if (window) parts.SetActive(BONUS_WINDOW_ANIM_SKIP_BUTTON, scrolls);
        foreach (var (i, icon) in icons.Index())
        {
            // A skip drops the waiting, yet the remaining icons still turn over. Unskipped, 11
            // icons take about 1.1 seconds.
            if (!mIsAnimSkipFlag) yield return WaitFor.Seconds(BonusInterval);
            // The icon is gone once the window has been closed.
            if (!icon) yield break;
            icon.StartAnim();
            // Runs from 1 for the first icon to 0 for the last; with 11 icons, i = 5 gives 0.5.
            // scrolls guarantees at least 11, so the divisor is never 0.
            if (scrolls && icon.InParents<ScrollView>() is { } list) list.VerticalPosition = 1 - i / (icons.Length - 1f);
        }
        if (window) parts.SetActive(BONUS_WINDOW_ANIM_SKIP_BUTTON, false);
    }
}
