namespace VIDA;

// Entries of the playback; each moves into its own file as it is written.
public partial class SceneBattle
{
    private class State_PrepareSkill : State<SceneBattle>;

    private class State_DirectionOffSkill : State<SceneBattle>;

    private class State_PrepareCast : State<SceneBattle>;

    private class State_CastSkillStart : State<SceneBattle>;

    private class State_CastSkillEnd : State<SceneBattle>;

    private class State_JumpFall : State<SceneBattle>;

    private class State_EventMapDead : State<SceneBattle>;

    private class State_MapDead : State<SceneBattle>;

    private class State_BattleDead : State<SceneBattle>;

    private class State_DamageManipulate : State<SceneBattle>;

    private class State_CondDamage : State<SceneBattle>;

    private class State_AutoHeal : State<SceneBattle>;

    private class State_UnitWithdraw : State<SceneBattle>;

    private class State_Inspiration : State<SceneBattle>;

    private class State_SpawnShieldEffects : State<SceneBattle>;
}
