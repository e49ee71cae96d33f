using System.Collections;
using static VIDA.Network;

namespace VIDA;

// What raises the unit's limits: awakening with shards, and evolution to the next rarity.
public partial class UnitEnhanceV3
{
    public const string PREFAB_PATH_EVOLUTION_WINDOW = "UI/UnitEvolutionWindow3";

    public VIDA_Button UnitKakuseiButton, UnitEvolutionButton;

    /// <summary>On the buttons, while the player has all that they take.</summary>
    public GameObject KakuseiBadge, EvolutionBadge;

    public string Prefab_Kakusei = "", Prefab_Evolution = "";

    public void OpenKakeraWindow()
    {
        ExecQueuedKyokaRequest();
        if (Popup.Open<UnitKakeraWindow>(UnitManagementWindow.PATH_UNIT_KAKERA_WINDOW, this) is not { } window) return;
        window.OnAwakeAccept = OnUnitAwake2;
        window.Refresh(Unit);
    }

    public void OnEvolutionButtonClick()
    {
        ExecQueuedKyokaRequest();
        if (Popup.Open<UnitEvolutionWindow>(PREFAB_PATH_EVOLUTION_WINDOW, this) is not { } window) return;
        window.OnEvolve = OnUnitEvolve;
        window.Refresh2(Unit);
    }

    private void UpdateUnitKakuseiButtonState()
    {
        UnitKakuseiButton.GameObject.SetActive(Player.CheckUnlock(UnlockTargets.UnitAwaking));
        UnitKakuseiButton.Interactable = Unit.AwakeLv < Unit.GetAwakeLevelCap();
        KakuseiBadge.SetActive(Unit.CheckUnitAwakingFromSpare());
    }

    private void UpdateUnitEvolutionButtonState()
    {
        UnitEvolutionButton.Interactable = Unit.Rarity < Unit.GetRarityCap();
        EvolutionBadge.SetActive(Unit.CheckUnitRarityUp());
    }

    private void OnUnitAwake2(int unit, int element, int common)
    {
        int target = UnitKakeraWindow.CalcCanAwakeMaxLv(Unit.AwakeLv, Unit.GetAwakeLevelCap(), unit, element, common);
        if (Unit.CheckUnitAwaking(target)) Run(PostUnitKakusei(target, unit, element, common));
        else DebugUtility.LogWarning("[UnitEnhanceV3]OnUnitAwake2=>Not Unit Awake!");
    }

    private void OnUnitEvolve() => Run(PostUnitEvolution());

    private IEnumerator PostUnitKakusei(int target, int unit, int element, int common)
    {
        var before = Unit;
        Player.OnLimitBreak(before.UnitID!, target - before.AwakeLv);
        yield return Grow((answer, trophies, bingo) => new ReqUnitAwake(mCurrentUnitID, target, unit, element, common, answer, trophies, bingo));
        if (mWasRefused) yield break;
        yield return Present<UnitKakusei>(Prefab_Kakusei, window => window.Show(before, target), "chara_0023");
        SetNotifyReleaseClassChangeJob(before);

        // Only the very next awakening could be meant for a job: after several, the unit stays in the one that it had.
        int opened = Enumerable.Range(0, before.NumJobsAvailable)
            .FirstOrDefault(job => before.GetJobSetParam(job)?.lock_awakelv == before.AwakeLv + 1 && !before.CheckJobUnlockable(job) && Unit.CheckJobUnlockable(job), -1);
        if (opened < 0) yield break;
        ChangeJobSlot(opened);
        TabChange(eTabButtons.Equipments);
    }

    private IEnumerator PostUnitEvolution()
    {
        var (before, gold) = (Unit, Player.Gold);
        Player.OnEvolutionChange(before.UnitID!, before.Rarity + 1); // missions ask for what the unit becomes
        yield return Grow((answer, trophies, bingo) => new ReqUnitRare(mCurrentUnitID, answer, trophies, bingo));
        if (mWasRefused) yield break;
        AnalyticsManager.TrackGoldUse(gold - Player.Gold, "Evolve Unit");
        yield return Present<GrowthBanner>(
            Prefab_Evolution, banner => banner.Show($"{before.Rarity + 1}", $"{Unit.Rarity + 1}", UnitEvolutionWindow.Gains(before)), "chara_0022");
        UpdateTabInteractable();
        if (Unit.IsOpenCharacterQuest() && Unit.OpenCharacterQuestOnRarityUp(before.Rarity)) yield return OpenCharacterQuestPopupInternalAsync();
        CheckPlayBackUnlock();
    }

    private IEnumerator Grow(Func<ResponseCallback, string, string, WebAPI> request)
    {
        yield return WaitForKyokaRequestAsync();
        if (mWasRefused) yield break;
        BeginStatusChangeCheck();
        QueueKyokaRequest(() => Submit(request));
        yield return WaitForKyokaRequestAsync();
        if (mWasRefused) yield break;
        ShowGrowth();
        PlayReaction();
    }
}
