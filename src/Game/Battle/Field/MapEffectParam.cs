namespace VIDA;

/// <summary>The skills that take effect on a quest's map.</summary>
public partial class MapEffectParam
{
    private static Dictionary<string, List<JobParam>>? mHaveJobDict;
    private static int CurrentIndex;

    private int mIndex;

    /// <summary>Greater for a record that was read later.</summary>
    public int Index => mIndex;

    public static bool IsMakeHaveJobLists() => mHaveJobDict != null;

    public static void MakeHaveJobLists() => mHaveJobDict = new Dictionary<string, List<JobParam>>();

    /// <summary>The jobs come anew, perhaps in another language.</summary>
    public static void ForgetHaveJobLists() => mHaveJobDict = null;

    public static void AddHaveJob(string skill_iname, JobParam job)
    {
        mHaveJobDict ??= [];
        if (!mHaveJobDict.TryGetValue(skill_iname, out var jobs)) mHaveJobDict[skill_iname] = jobs = [];
        if (!jobs.Contains(job)) jobs.Add(job);
    }

    public static List<JobParam> GetHaveJobLists(string? skill_iname) => mHaveJobDict?.GetValueOrDefault(skill_iname ?? "") ?? [];
}
