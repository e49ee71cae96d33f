using System.Collections;

namespace VIDA;

// Abilities: which go into battle, and their ranks. All steps of one press go to the server as one request.
public partial class UnitEnhanceV3
{
    public string Prefab_AbilityPicker = "", Prefab_NewSkillList = "";

    /// <summary>Flashes on the row of an ability with each rank.</summary>
    public GameObject? AbilityRankUpEffect;

    // The ability of each rank, as its row shows it: a window may have opened before the unit was last copied.
    private readonly List<AbilityData> mRankedUpAbilities = [];
    private IEnumerator? mAbilityNews;

    // The open window in which an ability is chosen, and the slot that it is for.
    private UnitAbilityPicker? mAbilityPicker;
    private int mPickedSlot;

    private void InitAbilityPanel(UnitEnhancePanel page)
    {
        page.AbilitySlots.OnSlotSelect = OnAbilitySlotSelect;
        page.AbilityList.OnAbilityRankUp = OnAbilityRankUpSet;
        page.AbilityList.OnAbilityRankUpExec = OnAbilityRankUpExec;
    }

    private void RefreshAbilityUpAndSet(UnitEnhancePanel page)
    {
        page.AbilityList.DisplayAll(Unit);
        page.AbilitySlots.DisplaySlots(Unit);
        FillAbilityPicker();
    }

    private void OnAbilitySlotSelect(int slot)
    {
        ExecQueuedKyokaRequest();
        if (Popup.Open<UnitAbilityPicker>(Prefab_AbilityPicker, this) is not { } picker) return;
        (picker.ListBody.OnAbilityRankUp, picker.ListBody.OnAbilityRankUpExec) = (OnAbilityRankUpSet, OnAbilityRankUpExec);
        (mAbilityPicker, mPickedSlot) = (picker, slot);
        FillAbilityPicker();
    }

    /// <summary>Its rows belong to one copy of the unit, so they are made anew whenever the unit is.</summary>
    private void FillAbilityPicker() => mAbilityPicker.OrNull()?.Refresh(Unit, mPickedSlot, ability =>
    {
        mAbilityPicker = null; // it is closing
        StartTask(OnSlotAbilitySelect(mPickedSlot, ability));
    });

    /// <summary>A rank that was raised in the same window may still be on its way.</summary>
    private IEnumerator OnSlotAbilitySelect(int slot, AbilityData? ability)
    {
        while (mKeepWindowLocked) yield return null;
        long[] slots = [.. Job.AbilitySlots];
        if (slots[slot] == (ability?.UniqueID ?? 0)) yield break;
        slots[slot] = ability?.UniqueID ?? 0;
        Player.OnChangeAbilitySet(Unit.UnitID!);
        Run(Ask(answer => new ReqJobAbility(Job.UniqueID, slots, answer)), ShowGrowth);
    }

    private void OnAbilityRankUpSet(AbilityData ability, UnitAbilityListItemEvents row)
    {
        if (mKeepWindowLocked || ExecQueuedKyokaRequest(SubmitAbilityRankUpRequest) || !Player.RankUpAbility(ability, false)) return;
        if (mRankedUpAbilities.Count == 0) PlayUnitVoice("chara_0017");
        mRankedUpAbilities.Add(ability);
        QueueKyokaRequest(SubmitAbilityRankUpRequest);
        Hub.NotifyAbilityRankUpCountChanged();
        Player.OnAbilityPowerUp(Unit.UnitID!, ability.AbilityID!, ability.Rank);
        MySound.Instance.PlaySEOneShot("SE_0013");
        UpdateGrowthBadges();
        SpawnEffect(AbilityRankUpEffect, row.Transform);
        GrowthAnswer.RefreshPurse();
    }

    private void OnAbilityRankUpExec(AbilityData ability)
    {
        if (mRankedUpAbilities.Count > 0) Run(PostAbilityRankUp(ability));
    }

    private void OnAbilityRankUpCountPreReset(int count) => ExecQueuedKyokaRequest();

    private void SubmitAbilityRankUpRequest()
    {
        AbilityData[] ranks = [.. mRankedUpAbilities];
        mRankedUpAbilities.Clear();
        Submit((answer, trophies, bingo) => new ReqAbilityRankUp(ranks.CountBy(static ability => ability.UniqueID), answer, trophies, bingo),
            () => Player.TakeBackRankUps(ranks));
    }

    public void ExpectAbilityRankUp(AbilityData ability) => mAbilityNews = NewsOf(ability.UniqueID, ability.Rank + 1);

    public void TellAbilityRankUp()
    {
        if (mAbilityNews is { } news) Run(news);
        mAbilityNews = null;
    }

    /// <summary>What the ability doesn't know yet and will know at the rank.</summary>
    public static List<SkillParam> LessonsOf(AbilityData? ability, int rank) =>
        [.. (ability?.GetLearningSkillList2(rank) ?? []).Select(Hub.MasterParam.FindSkillParam).OfType<SkillParam>()];

    private IEnumerator PostAbilityRankUp(AbilityData ability)
    {
        var news = NewsOf(ability.UniqueID, ability.Rank);
        yield return WaitForKyokaRequestAsync();
        if (mWasRefused) yield break;
        ShowGrowth();
        yield return news;
    }

    /// <summary>Remembers the unit as it is now, and later tells what a rank of an ability has brought it.</summary>
    private IEnumerator NewsOf(long ability, int rank)
    {
        var (before, owned) = (Unit, OwnedUnit!);
        var progress = owned.IsOpenCharacterQuest() ? owned.SaveUnlockProgress() : null;
        var skills = LessonsOf(owned.GetAbilityData(ability), rank);
        return Tell();

        IEnumerator Tell()
        {
            if (before.UniqueID != mCurrentUnitID) yield break;
            if (skills.Count > 0)
            {
                PlayReaction();
                yield return Present<UnitLearnSkillWindow>(Prefab_NewSkillList, window => window.Refresh(skills, rank));
            }
            yield return ShowUnlockSkillEffect(before);
            if (progress != null && Unit.IsQuestUnlocked(progress)) yield return OpenCharacterQuestPopupInternalAsync();
        }
    }
}
