/*
 * Holds one motion row: the motion and effect names, and the units and jobs it is meant for.
 * SkillMotionParam searches these rows.
 */
namespace VIDA;

public partial class SkillMotionDataParam
{
    private List<string>? mUnitList;
    private List<string>? mJobList;
    private string mMotionId;
    private string mEffectId;
    private Flags mFlags;

    [Flags]
    public enum Flags { IsBattleScene = 1 }

    public List<string>? UnitList => mUnitList;
    public List<string>? JobList => mJobList;
    public string MotionId => mMotionId;
    public string EffectId => mEffectId;
    public bool IsBattleScene => mFlags.HasFlag(Flags.IsBattleScene);

    public void Deserialize(JSON_SkillMotionDataParam? json)
    {
        if (json == null) return;
        // Copies the names into a list of its own; an absent array stays null, which
        // SkillMotionParam treats as matching no one.
        mUnitList = json.unit_ids?.ToList();
        mJobList = json.job_ids?.ToList();
        mMotionId = json.motnm;
        mEffectId = json.effnm;
        mFlags = json.isbtl != 0 ? Flags.IsBattleScene : 0;
    }
}
