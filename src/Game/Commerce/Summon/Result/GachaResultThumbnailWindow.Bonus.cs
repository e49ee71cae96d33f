/*
 * Shows the drops in GachaResultData.dropMails in a window of their own and fires an output pin
 * when that is over. StartBonus is the first, animated showing and ShowBonusAgain a later one
 * without animation; both run ShowBonus as a task. That task loads the window, fills it, waits
 * until it is destroyed and ends in FinishBonus. The flag showsBonus keeps a second window from
 * opening meanwhile, and IsFinishedBonus keeps StartBonus from repeating the show.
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

    /// <summary>From so many on, their turning over can be skipped.</summary>
    private const int BONUS_SCROLL_LIST_NUM = 11;

    private const float BonusInterval = 0.1f;

    public string BonusWindowPrefab = "UI/GachaBonusWindow";
    public float WaitBonusWindow = 0.5f;
    public Transform? BonusRoot;

    /// <summary>
    /// TurnOver clears the skip flag at its start and reads it before each icon, so setting it
    /// midway takes effect from the next icon on.
    /// </summary>
    private bool mIsAnimSkipFlag, showsBonus;

    public bool IsFinishedBonus { get; private set; }

    /// <summary>
    /// Needs at least one bonus, which both starters check. The name and number come from the first
    /// bonus, but the last one decides whether the coin message shows.
    /// </summary>
    private static void ShowBonusMessages(SerializeValueList parts, GachaDropData[] bonuses)
    {
        bool single = bonuses.Length == 1, coins = bonuses[^1].item?.type == EItemType.EventCoin;
        GameUtility.SetText(parts.GetGameObject("name"), bonuses[0].Name);
        // Units and artifacts always count as 1, and other drops as at least 1: a num of 0 shows
        // 1, a num of 5 shows 5.
        GameUtility.SetText(parts.GetGameObject("value"), $"{(bonuses[0] is { unit: null, artifact: null } ? Math.Max(bonuses[0].num, 1) : 1)}");
        parts.SetActive("single_msg", single);
        parts.SetActive("multi_msg", !single);
        parts.SetActive("coin_msg", coins);
        parts.SetActive("bonus_msg", single && !coins);
    }

    private void StartBonus()
    {
        if (showsBonus) return;
        if (IsFinishedBonus || m_UnitDetail.Active) Fire(PIN_OT_FINISHED_BONUS);
        else if (GachaResultData.dropMails.Length > 0) StartTask(ShowBonus(animated: true));
        else FinishBonus(first: true);
    }

    private void ShowBonusAgain()
    {
        if (GachaResultData.dropMails.Length == 0) Fire(PIN_OT_FINISHED_BONUS);
        else if (!showsBonus) StartTask(ShowBonus(animated: false));
    }

    private void FinishBonus(bool first)
    {
        (IsFinishedBonus, showsBonus) = (true, false);
        // The pin for automatic disassembly fires only after the first showing and not for a
        // redraw; a repeated showing always reports a plain finish.
        Fire(first && GachaResultData.IsExistsAutoDisassemblyData && !GachaResultData.IsRedrawGacha ? PIN_OT_SHOW_AUTODISASSEMBLY : PIN_OT_FINISHED_BONUS);
    }

    private IEnumerator ShowBonus(bool animated)
    {
        showsBonus = true;
        var bonuses = GachaResultData.dropMails;
        var load = AssetManager.LoadAsync<GameObject>(BonusWindowPrefab);
        while (load is { isDone: false }) yield return null;
        if (animated) yield return WaitFor.Seconds(WaitBonusWindow);
        var window = load?.asset is GameObject template ? Objects.Copy(template, BonusRoot) : null;
        // A failed load, or a window without its parts list or icon pattern, still ends in
        // FinishBonus; otherwise showsBonus would stay set and the flow would wait forever.
        if (window?.Get<SerializeValueBehaviour>()?.list is not { } parts || parts.GetGameObject("icon")?.Get<GachaResultBonusIconNode>() is not { } pattern)
        {
            DebugUtility.LogError(window is null ? "おまけウィンドウのPrefab指定がありません." : "おまけのアイコン表示用のオブジェクトの指定がありません.");
            Objects.Destroy(window);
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
        // The window tests false once it is destroyed, so this wait lasts until it has been
        // closed.
        if (animated) yield return TurnOver(window, parts, icons);
        while (window) yield return null;
        FinishBonus(animated);
    }

    private IEnumerator TurnOver(GameObject window, SerializeValueList parts, GachaResultBonusIconNode[] icons)
    {
        const string skip = "list_anim_skip_button";
        mIsAnimSkipFlag = false;
        while (window && !GameUtility.CompareAnimatorStateName(window, "opened")) yield return null;
        // With 10 icons the skip button stays hidden, with 11 it shows.
        if (window) parts.SetActive(skip, icons.Length >= BONUS_SCROLL_LIST_NUM);
        foreach (var icon in icons)
        {
            // Skipping drops only the waits. The loop still runs to its end because each icon must
            // be started to turn over; unskipped, 11 icons take about 1.1 seconds.
            if (!mIsAnimSkipFlag) yield return WaitFor.Seconds(BonusInterval);
            // The window may be closed during a wait, which destroys its icons too.
            if (icon) icon.StartAnim();
        }
        if (window) parts.SetActive(skip, false);
    }
}
