namespace VIDA;

/// <summary>A small feast: the unit in the light, and beside it what has become of it.</summary>
public abstract class GrowthShow : Popup
{
    public PreviewStage? Stage;

    public void Stands(UnitData unit)
    {
        if (Stage.OrNull()?.Show(unit) is { } figure) figure.PlayAction = true;
    }
}

/// <summary>Celebrates a number that went up.</summary>
public class GrowthBanner : GrowthShow
{
    public Label Before, After;
    public Label? Gains;

    public void Show(string before, string after, IEnumerable<string>? gains = null)
    {
        (Before.Text, After.Text) = (before, after);
        GameUtility.SetText(Gains, string.Join('\n', gains ?? []));
    }
}

/// <summary>Celebrates an awakening, with the jobs that it opens.</summary>
public class UnitKakusei : GrowthBanner
{
    public GrowthRow JobUnlocks;

    public void Show(UnitData before, int level)
    {
        Show($"{before.AwakeLv}", $"{level}", UnitKakeraWindow.Gains(before, level));
        JobUnlocks.Repeat(UnitKakeraWindow.UnlockJobParams(before, level), static (row, job) => row.Show(job, job.DescCharacteristic));
    }
}

/// <summary>A job that the unit has just learnt. If that costs nothing, it can take it up at once.</summary>
[Pin(PIN_IN_TAKEN_UP, "Taken up", PinTypes.Input)]
[Pin(PIN_OUT_TAKE_UP, "Take up", PinTypes.Output)]
public class UnitJobUnlock : GrowthShow
{
    public const int PIN_IN_TAKEN_UP = 1, PIN_OUT_TAKE_UP = 100;

    public GrowthRow Job;
    public VIDA_Button TakeUpButton;

    private UnitData mUnit;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_TAKEN_UP) return;
        Player.OnJobChange(mUnit.UnitID!);
        Close();
    }

    /// <param name="unit">The player's own, not a copy.</param>
    public void Show(UnitData unit, JobParam job)
    {
        mUnit = unit;
        Job.Show(job, job.DescCharacteristic);
        int index = Array.FindIndex(unit.Jobs!, learnt => learnt.Param == job);
        TakeUpButton.GameObject.SetActive(index >= 0 && IsFree(unit.Jobs![index]));
        Bind(TakeUpButton, () =>
        {
            TakeUpButton.Interactable = false;
            unit.SetJobIndex(index);
            GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
            Fire(PIN_OUT_TAKE_UP);
        });
    }

    private static bool IsFree(JobData job) =>
        job.GetJobChangeCost(job.Rank) == 0 && Array.TrueForAll(job.GetJobChangeItems(job.Rank) ?? [], string.IsNullOrEmpty);
}

/// <summary>A job before and after a step: another rank of the same, or another job.</summary>
public class UnitJobClassChange : GrowthShow
{
    public GrowthRow PrevJob, NextJob;
    public Label Gains;

    /// <summary>What has changed of the unit's values.</summary>
    public void Show(BaseStatus before, BaseStatus after) => Gains.Text = string.Join("\u00A0· ", StatusListItem.Changes(before, after));

    public void Show(JobParam previous, JobParam next, int previousRank, int nextRank)
    {
        PrevJob.Show(previous, LocalizedText.Get(previousRank > 0 ? "sys.UE_RANK" : "sys.UE_JOB_OPEN", previousRank));
        NextJob.Show(next, LocalizedText.Get("sys.UE_RANK", nextRank));
    }
}

/// <summary>Every value that mastering something has changed.</summary>
public class UnitJobMasterWindow : GrowthShow
{
    public StatusListItem StatusItemTemplate;

    public void Refresh(BaseStatus before, BaseStatus after) => StatusItemTemplate.Repeat(
        StatusListItem.Kinds.Where(kind => before[kind] != after[kind]),
        (line, kind) => line.Show(kind, Written.Number(before[kind]), Written.Number(after[kind])));
}

public class UnitLearnAbilityWindow : GrowthShow
{
    public UnitLearnAbilityElement LearnAbilityTemplate;

    public void Refresh(List<AbilityData> abilities) => LearnAbilityTemplate.Repeat(abilities, static (element, ability) => element.Refresh(ability));
}

/// <summary>An ability, and below it what the unit can do with it already. One that teaches a single skill speaks for itself.</summary>
public class UnitLearnAbilityElement : Component
{
    public GrowthRow Ability, SkillTemplate;

    public void Refresh(AbilityData ability)
    {
        Ability.Show(ability.Param!);
        var lessons = ability.LearningSkills is { Length: > 1 } several ? several : [];
        SkillTemplate.Repeat(lessons.Where(skill => skill.locklv <= ability.Rank).Select(static skill => GameManager.Instance.MasterParam.FindSkillParam(skill.iname)).OfType<SkillParam>(),
            (row, skill) => row.Show(skill, ability.Rank));
    }
}

public class UnitLearnSkillWindow : GrowthShow
{
    public GrowthRow SkillTemplate;

    /// <param name="rank">That of the ability which has just taught them.</param>
    public void Refresh(List<SkillParam> skills, int rank) => SkillTemplate.Repeat(skills, (row, skill) => row.Show(skill, rank));
}

/// <summary>Items that came back, or that are about to be spent if the player agrees.</summary>
public class ItemStacksWindow : Popup
{
    public GrowthRow ItemTemplate;
    public VIDA_Button? DecideButton;

    public void Show(IEnumerable<ItemData> items) => Show(items.Select(static item => (item.Param!, item.Num)));

    public void Show(IEnumerable<(ItemParam Item, int Num)> items, Action? onDecide = null)
    {
        var stacks = items.Where(static stack => stack.Num > 0).GroupBy(static stack => stack.Item, static stack => stack.Num);
        ItemTemplate.Repeat(stacks, static (row, stack) => row.Show(stack.Key, stack.Sum()));
        BindClosing(DecideButton, () => onDecide?.Invoke());
    }
}
