namespace VIDA;

/// <summary>Somebody before joining the crew: the figure, the jobs, and all that the chosen one has to teach.</summary>
public class UnitGetDetail : Popup
{
    public const string PATH = "UI/UnitGetDetail";

    public PreviewStage Stage;

    /// <summary>The face, large and pale behind the figure.</summary>
    public RawImage mBGUnitImage;
    public GrowthRow JobTemplate, mAbilityTemplate, LeaderSkill;
    public Label mRenkeiText, mMoveText, mJumpText;

    public void Refresh(string iname)
    {
        var unit = UnitData.CreateUnitDataForDisplay(iname)!;
        DataSource.Bind(GameObject, unit);
        GameParameter.UpdateAll(GameObject);
        mRenkeiText.Text = Written.Number(unit.GetCombination());
        if (unit.LeaderSkill is { } lead) LeaderSkill.Show(lead.SkillParam);
        else LeaderSkill.Show((string?)null, LocalizedText.Get("sys.UNIT_LEADERSKILL_NOTHAVE_MESSAGE"));
        Show(unit, 0);
    }

    private void Show(UnitData unit, int jobIndex)
    {
        unit.SetJobIndex(jobIndex);
        Stage.Show(unit);
        Hub.ApplyTextureAsync(mBGUnitImage, AssetPath.UnitImage2(unit.UnitParam, unit.CurrentJobId));
        var job = unit.CurrentJob!;
        (mMoveText.Text, mJumpText.Text) = (Written.Number(job.Param.mov), Written.Number(job.Param.jmp));
        JobTemplate.Repeat(unit.Jobs!.Index(), (row, other) =>
        {
            row.Show(other.Item.Param);
            row.Mark!.SetActive(other.Index == jobIndex);
            row.OnClick(() => Show(unit, other.Index));
        });
        mAbilityTemplate.Repeat(AbilitiesOf(unit, job), (row, lesson) =>
        {
            row.Show(lesson.Ability);
            row.Mark!.SetActive(lesson.Rank > job.Rank);
            GameUtility.SetText(row.Amount, LocalizedText.Get("sys.UE_RANK", lesson.Rank));
        });
    }

    /// <summary>As far as the unit's highest rarity lets it come.</summary>
    private static IEnumerable<(AbilityParam Ability, int Rank)> AbilitiesOf(UnitData unit, JobData job) =>
        from rank in Enumerable.Range(1, JobParam.GetJobRankCap(unit.UnitParam.raremax))
        from iname in (job.GetLearningAbilitys(rank) ?? []).Prepend(rank == 1 ? job.Param.fixed_ability : null)
        where !string.IsNullOrEmpty(iname)
        select (Master.GetAbilityParam(iname)!, rank);
}
