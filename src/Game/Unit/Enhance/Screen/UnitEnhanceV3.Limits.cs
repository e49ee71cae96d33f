/*
 * Raises awakening level, rarity and truth equipment along a similar path: a coroutine asks the
 * server, refreshes the growth display, plays the reaction and presents a result window. Awakening
 * and evolution go through Grow, which waits for queued requests and passes on trophy and bingo
 * progress; truth equipment uses Ask directly. The coroutines for these three keep the unit from
 * before the request, to compare it with the new state afterwards.
 */
using System.Collections;
using static VIDA.Network;

namespace VIDA;

// What raises the unit's limits: awakening with shards, evolution to the next rarity, and the levels of its own equipment.
public partial class UnitEnhanceV3
{
    public const string PREFAB_PATH_EVOLUTION_WINDOW = "UI/UnitEvolutionWindow3";

    public VIDA_Button UnitKakuseiButton, UnitEvolutionButton;

    /// <summary>On the buttons, while the player has all that they take.</summary>
    public GameObject KakuseiBadge, EvolutionBadge;
    public Label AwakeLevel;
    public string Prefab_Kakusei = "", Prefab_Evolution = "", Prefab_TruthEquipment = "";

    public void OpenKakeraWindow()
    {
        if (LevelLock.ShowLockMessage(Player.Lv, Player.VipRank, UnlockTargets.UnitAwaking)) return;
        ExecQueuedKyokaRequest();
        if (Popup.Open<UnitKakeraWindow>(UnitManagementWindow.PATH_UNIT_KAKERA_WINDOW, this) is not { } window) return;
        window.OnAwakeAccept = (unit, element, common) => Run(PostUnitKakusei(unit, element, common));
        window.Refresh(Unit);
    }

    public void OnEvolutionButtonClick()
    {
        if (LevelLock.ShowLockMessage(Player.Lv, Player.VipRank, UnlockTargets.UnitEvolution)) return;
        ExecQueuedKyokaRequest();
        if (Popup.Open<UnitEvolutionWindow>(PREFAB_PATH_EVOLUTION_WINDOW, this) is not { } window) return;
        window.OnEvolve = () => Run(PostUnitEvolution());
        window.Refresh2(Unit);
    }

    public void RaiseTruthEquipment(int levels) => Run(PlayTruthEquipmentLvupEffect(levels));

    private IEnumerator PlayTruthEquipmentLvupEffect(int levels)
    {
        // The comparison below needs the old state, so the unit is held before the answer changes
        // what Unit returns.
        var before = Unit;
        yield return Ask(answer => new ReqUnitTruthEquipLvup(mCurrentUnitID, levels, answer), [EErrCode.MaterialShort, EErrCode.ForceMax]);
        ShowGrowth();
        PlayReaction();
        yield return Present<UnitJobMasterWindow>(Prefab_TruthEquipment, window => window.Refresh(before.Status, Unit.Status), "chara_0022");
        yield return PlayNewAbilityLearning(before);
    }

    private void UpdateGrowthButtons()
    {
        // The buttons go by the cap alone and stay usable without materials; the badges also need
        // the feature to be unlocked.
        UnitKakuseiButton.Interactable = Unit.AwakeLv < Unit.GetAwakeLevelCap();
        UnitEvolutionButton.Interactable = Unit.Rarity < Unit.GetRarityCap();
        KakuseiBadge.SetActive(Unit.CheckUnitAwaking() && Player.CheckUnlock(UnlockTargets.UnitAwaking));
        EvolutionBadge.SetActive(Unit.CheckUnitRarityUp() && Player.CheckUnlock(UnlockTargets.UnitEvolution));
        AwakeLevel.Text = LocalizedText.Get("sys.UE_AWAKE_OF", Unit.AwakeLv, Unit.GetAwakeLevelCap());
    }

    private IEnumerator PostUnitKakusei(int unit, int element, int common)
    {
        var before = Unit;
        int target = UnitKakeraWindow.CalcCanAwakeMaxLv(before.AwakeLv, before.GetAwakeLevelCap(), unit, element, common);
        if (!before.CheckUnitAwaking(target))
        {
            DebugUtility.LogWarning("[UnitEnhanceV3]OnUnitAwake2=>Not Unit Awake!");
            yield break;
        }
        // Counted before Grow builds the request, so that the trophy progress sent along can
        // include it. From level 3 to a target of 5 it counts 2.
        Player.OnLimitBreak(before.UnitID!, target - before.AwakeLv);
        yield return Grow((answer, trophies, bingo) => new ReqUnitAwake(mCurrentUnitID, target, unit, element, common, answer, trophies, bingo), EErrCode.PlusMaterialShot);
        yield return Present<UnitKakusei>(Prefab_Kakusei, window => window.Show(before, target), "chara_0023");
        SetNotifyReleaseClassChangeJob(before);
        // Finds the first base job that was locked before and is open now. The default is -1
        // because 0 is a valid index; with nothing opened the coroutine ends here.
        int opened = Enumerable.Range(0, before.NumJobsAvailable).FirstOrDefault(job => !before.CheckJobUnlockable(job) && Unit.CheckJobUnlockable(job), -1);
        if (opened < 0) yield break;
        ChangeJobSlot(opened);
        TabChange(eTabButtons.Equipments);
    }

    private IEnumerator PostUnitEvolution()
    {
        // Gold is noted first because the cost is worked out as a difference: 50000 before and
        // 20000 after records 30000.
        var (before, gold) = (Unit, Player.Gold);
        Player.OnEvolutionChange(before.UnitID!, before.Rarity);
        yield return Grow((answer, trophies, bingo) => new ReqUnitRare(mCurrentUnitID, answer, trophies, bingo), EErrCode.RareMaterialShort);
        AnalyticsManager.TrackGoldUse(gold - Player.Gold, "Evolve Unit");
        // Rarity is shown one higher than it is stored, so a step from 3 to 4 reads as 4 to 5.
        yield return Present<GrowthBanner>(
            Prefab_Evolution, banner => banner.Show($"{before.Rarity + 1}", $"{Unit.Rarity + 1}", UnitEvolutionWindow.Gains(before)), "chara_0022");
        UpdateTabInteractable();
        if (Unit.IsOpenCharacterQuest() && Unit.OpenCharacterQuestOnRarityUp(before.Rarity)) OpenCharacterQuestPopupInternal();
        CheckPlayBackUnlock();
    }

    private IEnumerator Grow(Func<ResponseCallback, string, string, WebAPI> request, EErrCode failing)
    {
        yield return WaitForKyokaRequestAsync();
        BeginStatusChangeCheck();
        // The wait above lets earlier work finish before this field is overwritten; the one below
        // waits for the call placed here.
        mDefferedCallFunc = () => Submit(request, failing);
        yield return WaitForKyokaRequestAsync();
        ShowGrowth();
        PlayReaction();
    }
}
