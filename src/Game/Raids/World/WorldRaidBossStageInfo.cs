/*
 * Runs the screen of the chosen boss by pins. An arrow moves the index in WorldRaidBossManager and
 * fires a pin but redraws nothing; the widgets change when the refresh pin comes in. Refresh takes
 * the boss data that WorldRaidBossManager holds, checks that it belongs to the chosen index, and
 * fills the screen. If the data shows a fall that the raid's list doesn't know of yet, it ends by
 * firing the pin that leads back.
 */
namespace VIDA;

/// <summary>The chosen boss of the world raid: how it is, what its fall brings, and who can still fight it.</summary>
[Pin(PIN_INPUT_REFRESH, "表示更新", PinTypes.Input, 10)]
[Pin(PIN_INPUT_LEFT_BUTTON, "左ボタンタップ", PinTypes.Input, 11)]
[Pin(PIN_INPUT_RIGHT_BUTTON, "右ボタンタップ", PinTypes.Input, 12)]
[Pin(PIN_OUTPUT_SET_INDEX_PRE, "PREインデック設定完了", PinTypes.Output, 101)]
[Pin(PIN_OUTPUT_SET_INDEX_NEXT, "NEXTインデックス設定完了", PinTypes.Output, 102)]
[Pin(PIN_OUTPUT_ERROR_NOT_FOUND_BOSS, "ボスデータ取得に失敗", PinTypes.Output, 200)]
[Pin(PIN_OUTPUT_REFRESH_BACK, "ワールドトップ画面更新して閉じる", PinTypes.Output, 301)]
public class WorldRaidBossStageInfo : Screen, IWebHelp
{
    public const int PIN_INPUT_REFRESH = 10, PIN_INPUT_LEFT_BUTTON = 11, PIN_INPUT_RIGHT_BUTTON = 12;
    public const int PIN_OUTPUT_SET_INDEX_PRE = 101, PIN_OUTPUT_SET_INDEX_NEXT = 102;

    /// <summary>Another boss was chosen while this one was on its way.</summary>
    public const int PIN_OUTPUT_ERROR_NOT_FOUND_BOSS = 200;

    /// <summary>The boss has fallen since the list beside it was fetched.</summary>
    public const int PIN_OUTPUT_REFRESH_BACK = 301;

    public WorldRaidBossIcon? Boss;
    public Label? Fresh;
    public Button? mChallengeButton;
    public GameObject? mRaidRewardIcon_Templete;

    /// <summary>The last boss has a sky of its own.</summary>
    public GameObject? mLastBossBg;

    /// <summary>Both lead to the other bosses that are out, and rest while there is one alone.</summary>
    public Button? mLeftButton, mRightButton;

    /// <summary>A dot for each of these bosses.</summary>
    public ImageArray? mTemplateDotIcon;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_REFRESH: Refresh(); break;
            case PIN_INPUT_LEFT_BUTTON: OnClickLeftButton(); break;
            case PIN_INPUT_RIGHT_BUTTON: OnClickRightButton(); break;
        }
    }

    public bool GetHelpURL(out string url, out string title)
    {
        var boss = WorldRaidBossManager.GetCurrentWorldRaidBossParam();
        (url, title) = (boss?.DetailUrl ?? "", boss?.DetailTitle ?? "");
        return url != "" && title != "";
    }

    private void OnClickLeftButton()
    {
        // Passing IsLastBoss keeps the walk among bosses of the same kind, and it wraps round:
        // with ordinary bosses at 0 and 1 and the last one at 2, left from 0 skips 2 and lands on
        // 1.
        WorldRaidBossManager.BossIndexSub(WorldRaidBossManager.IsLastBoss());
        Look(PIN_OUTPUT_SET_INDEX_PRE);
    }

    private void OnClickRightButton()
    {
        WorldRaidBossManager.BossIndexAdd(WorldRaidBossManager.IsLastBoss());
        Look(PIN_OUTPUT_SET_INDEX_NEXT);
    }

    private void Look(int pin)
    {
        // The player asked for this look, so the mark has to be off before the pin goes out.
        WorldRaidManager.Instance!.IsLookingByItself = false;
        Fire(pin);
    }

    private void Refresh()
    {
        var boss = WorldRaidBossManager.GetBossData();
        // Compares the entries themselves: the data can still be that of the boss chosen before,
        // and drawing it would show one boss while the index points to another.
        if (boss.BossInfo is not { BossParam: { } param } info || info != WorldRaidBossManager.GetCurrentBossInfo())
        {
            Fire(PIN_OUTPUT_ERROR_NOT_FOUND_BOSS);
            return;
        }
        WorldRaidManager.Instance!.IsLookingByItself = false;
        // Set only after the check above, so a failed refresh leaves the earlier quest selected.
        GlobalVars.SelectedQuestID = param.QuestId;
        Boss!.SetUp(boss);
        GameObject.Show(param.QuestParam);
        GameUtility.SetGameObjectActive(mLastBossBg, info.IsLastBoss);
        CreateDotIcon(info.IsLastBoss ? WorldRaidManager.GetLastBossData() : WorldRaidManager.GetNormalBossData());
        int fresh = WorldRaidBossManager.FreshUnits.Count();
        GameUtility.SetText(Fresh, fresh);
        mRaidRewardIcon_Templete.Repeat(WorldRaidManager.GiftsOf(info.BeatRewardParam));
        GameUtility.SetButtonIntaractable(mChallengeButton, fresh > 0 && WorldRaidManager.CanChallenge(boss));
        // A fall outranks the other reasons. With 3 fresh units and a living boss the reason is
        // that it sleeps; with none, that all have fought. It is set even while the button works.
        mChallengeButton.OrNull()?.Get<WhyNot>()?.Reason = boss.IsBeaten ? "sys.WORLDRAID_BEATEN" : fresh > 0 ? "sys.WORLDRAID_ASLEEP" : "sys.WORLDRAID_ALL_FOUGHT";
        // Goes on only if the detail says beaten while the list still has the boss alive. A boss
        // that is beaten in both, or missing from the list, stays on show.
        if (!boss.IsBeaten || !WorldRaidManager.GetAllBossesData().Exists(known => known.BossIname == boss.BossIname && !known.IsBeaten)) return;
        WorldRaidManager.Instance!.IsLookingByItself = true;
        Fire(PIN_OUTPUT_REFRESH_BACK);
    }

    private void CreateDotIcon(List<WorldRaidBossChallengedData> bosses)
    {
        foreach (var arrow in new[] { mLeftButton, mRightButton }) GameUtility.SetGameObjectActive(arrow, bosses.Count > 1);
        // A boss that is alone passes an empty list instead of a single dot. Image 1 marks the
        // chosen boss, 0 the others.
        mTemplateDotIcon.Repeat(bosses.Count > 1 ? bosses : [], static (dot, boss) => dot.ImageIndex = boss.BossInfo == WorldRaidBossManager.GetCurrentBossInfo() ? 1 : 0);
    }
}
