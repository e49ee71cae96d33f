namespace VIDA;

/// <summary>An ability that a door teaches at one of its levels.</summary>
public partial class TobiraLearnAbilityParam
{
    private string mAbilityIname;
    private int mLevel;
    private AddType mAddType;
    private string mTargeJob;
    private string mAbilityOverwrite;

    public string AbilityIname => mAbilityIname;
    public int Level => mLevel;
    public AddType AbilityAddType => mAddType;
    public string TargetJob => mTargeJob;

    /// <summary>The ability in whose place it comes, if any.</summary>
    public string AbilityOverwrite => mAbilityOverwrite;

    public void Deserialize(JSON_TobiraLearnAbilityParam? json)
    {
        if (json == null) return;
        mAbilityIname = json.abil_iname;
        mLevel = json.learn_lv;
        mAddType = (AddType)json.add_type;
        mTargeJob = json.target_job;
        mAbilityOverwrite = json.abil_overwrite;
    }
}
