namespace VIDA;

/// <summary>Tells the player who may use an ability.</summary>
public partial class AbilityConditions
{
    private AbilityParam m_AbilityParam;
    private List<UnitParam> m_CondsUnits = [];
    private List<JobParam> m_CondsJobs = [];
    private string m_CondsBirth = "";
    private ESex m_CondsSex;
    private EElement m_CondsElem;

    public bool enableCondsUnits => m_CondsUnits.Count > 0;
    public bool enableCondsJobs => m_CondsJobs.Count > 0;
    public bool enableCondsBirth => !string.IsNullOrEmpty(m_CondsBirth);
    public bool enableCondsSex => m_CondsSex != ESex.Unknown;
    public bool enableCondsElem => m_CondsElem != EElement.None;

    public void Setup(AbilityParam abil, MasterParam? master)
    {
        m_AbilityParam = abil;
        m_CondsUnits = abil.FindConditionUnitParams(master);
        m_CondsJobs = abil.FindConditionJobParams(master);
        m_CondsBirth = abil.condition_birth;
        m_CondsSex = abil.condition_sex;
        m_CondsElem = abil.condition_element;
    }

    public string MakeConditionsText()
    {
        var traits = MakeTraitsText();
        var lines = MakeLines();
        if (traits.Length == 0 && lines.Count == 0) return LocalizedText.Get("sys.ABILITY_CONDS_NO_CONDS") + "\n";

        var text = string.Concat(lines.Select(line => line + "\n"));
        if (traits.Length == 0) return text;
        if (lines.Count > 0) text += LocalizedText.Get("sys.ABILITY_CONDS_AND");
        return text + LocalizedText.Get("sys.ABILITY_CONDS_END", traits);
    }

    public static string SexToString(ESex sex) => LocalizedText.Get($"sys.SEX_{(int)sex}");

    public static string ElementToString(EElement element) => LocalizedText.Get($"sys.ABILITY_CONDS_ELEMENT_{(int)element}");

    public static string InternalMakeConditionsText(params string[] arg) =>
        LocalizedText.Get("sys.ABILITY_CONDS_TEXT_FORMAT", string.Concat(arg));

    private string MakeTraitsText()
    {
        var traits = new List<string>();
        if (enableCondsSex) traits.Add(LocalizedText.Get("sys.ABILITY_CONDS_SEX", SexToString(m_CondsSex)));
        if (enableCondsElem) traits.Add(LocalizedText.Get("sys.ABILITY_CONDS_ELEMENT", ElementToString(m_CondsElem)));
        if (enableCondsBirth)
            traits.Add(LocalizedText.Get("sys.ABILITY_CONDS_BIRTH", GameUtility.GetLocalizedBirthplace(m_CondsBirth)));
        return string.Join(' ', traits);
    }

    // With units and jobs, each unit's line stands once for every job.
    private List<string> MakeLines()
    {
        var units = m_CondsUnits.ConvertAll(u => LocalizedText.Get("sys.ABILITY_CONDS_UNIT", u.name));
        var jobs = m_CondsJobs.ConvertAll(j => LocalizedText.Get("sys.ABILITY_CONDS_JOB", j.name));
        if (units.Count == 0) return jobs.ConvertAll(job => InternalMakeConditionsText(job));
        if (jobs.Count == 0) return units.ConvertAll(unit => InternalMakeConditionsText(unit));
        return
        [
            .. from unit in units
            from job in jobs
            from line in new[] { unit, job }
            select InternalMakeConditionsText(line),
        ];
    }
}
