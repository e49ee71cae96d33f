namespace VIDA;

/// <summary>The motion with which one unit uses a skill.</summary>
public partial class SkillMotion
{
    public string MotionId;
    public string EffectId;
    public bool IsBattleScene;
}
