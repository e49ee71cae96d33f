namespace VIDA;

// The names under which clips are played, and the files behind them.
public partial class TacticsUnitController
{
    public const string ID_IDLE = "IDLE";
    public const string ID_RUN = "RUN";
    public const string ID_STEP = "STEP";
    public const string ID_PICKUP = "PICK";
    public const string ID_BADSTATUS = "BAD";
    public const string ID_CUSTOMRUN = "RUN_";
    public const string ID_FALL_LOOP = "FLLP";
    public const string ID_CLIMBUP = "CLMB";
    public const string ID_GENKIDAMA = "GENK";
    public const string ID_BATTLE_RUN = "B_RUN";
    public const string ID_BATTLE_SKILL = "B_SKL";
    public const string ID_BATTLE_BACKSTEP = "B_BS";
    public const string ID_BATTLE_DAMAGE_NORMAL = "B_DMG0";
    public const string ID_BATTLE_DODGE = "B_DGE";
    public const string ID_BATTLE_DOWN = "B_DOWN";
    public const string ID_BATTLE_CHANT = "B_CHA";
    public const string ID_BATTLE_RUNLOOP = "B_RUNL";
    public const string ID_BATTLE_DEAD = "B_DEAD";
    public const string ID_BATTLE_PRESKILL = "B_PRS";
    public const string ID_BATTLE_TOSS_LIFT = "B_TOSS_LIFT";
    public const string ID_BATTLE_TOSS_THROW = "B_TOSS_THROW";
    public const string ID_BATTLE_TRANSFORM = "B_TRANSFORM";
    public const string ID_BATTLE_PRE_TRANSFORM = "B_PRE_TRANSFORM";
    public const string ID_BATTLE_BIGUNIT_BS_IDLE = "B_BU_BS_IDLE";
    public const string ID_BATTLE_BIGUNIT_BS_DAMAGE = "B_BU_BS_DAMAGE";

    public const string ANIM_IDLE_FIELD = "idlefield0";
    public const string ANIM_IDLE_DEMO = "cmn_demo_talk_idle0";
    public const string ANIM_RUN_FIELD = "runfield0";
    public const string ANIM_STEP = "cmn_step0";
    public const string ANIM_FALL_LOOP = "cmn_fallloop0";
    public const string ANIM_CLIMBUP = "cmn_jumploop0";
    public const string ANIM_PICKUP = "cmn_pickup0";
    public const string ANIM_GENKIDAMA = "cmn_freeze0";
    public const string ANIM_DOWN_STAND = "cmn_downstand0";
    public const string ANIM_DODGE = "cmn_dodge0";
    public const string ANIM_DAMAGE = "cmn_damage0";
    public const string ANIM_DOWN = "cmn_down0";
    public const string ANIM_ITEM_USE = "itemuse0";
    public const string ANIM_GROGGY = "cmn_groggy0";
    public const string ANIM_BATTLE_TOSS_LIFT = "cmn_toss_lift0";
    public const string ANIM_BATTLE_TOSS_THROW = "cmn_toss_throw0";
    public const string ANIM_BATTLE_BIGUNIT_BS_IDLE = "idleBattleScene0";
    public const string ANIM_BATTLE_BIGUNIT_BS_DAMAGE = "damageBattleScene0";

    public const string COLLABO_SKILL_NAME_SUB = "_sub";
    public const string TRANSFORM_SKILL_NAME_SUB = "_chg";

    // What the next death needs stays.
    private static readonly string[] BattleClips =
    [
        ID_BATTLE_DAMAGE_NORMAL, ID_BATTLE_DOWN, ID_BATTLE_DODGE, ID_BATTLE_SKILL, ID_BATTLE_CHANT, ID_BATTLE_PRESKILL, ID_BATTLE_BACKSTEP,
        ID_BATTLE_RUN, ID_BATTLE_RUNLOOP, ID_GENKIDAMA, ID_BATTLE_TOSS_LIFT, ID_BATTLE_TOSS_THROW, ID_BATTLE_TRANSFORM,
        ID_BATTLE_BIGUNIT_BS_IDLE, ID_BATTLE_BIGUNIT_BS_DAMAGE,
    ];

    private string mRunAnimation = ID_RUN;

    public enum DeathAnimationTypes
    {
        Normal = 1,
    }

    public void BeginLoadPickupAnimation() => LoadUnitAnimationAsync(ID_PICKUP, ANIM_PICKUP, CharacterData is { IsJobPickup: true });

    public void UnloadPickupAnimation() => UnloadAnimation(ID_PICKUP);

    public void LoadGenkidamaAnimation(bool load)
    {
        if (load) LoadUnitAnimationAsync(ID_GENKIDAMA, ANIM_GENKIDAMA, CharacterData is { IsJobFreeze: true });
        else UnloadAnimation(ID_GENKIDAMA);
    }

    public void PlayGenkidama() => PlayAnimation(ID_GENKIDAMA, true, 0.2f);

    public void LoadDeathAnimation(DeathAnimationTypes mask)
    {
        if ((mask & DeathAnimationTypes.Normal) != 0 && FindAnimation(ID_BATTLE_DEAD) is null)
            LoadUnitAnimationAsync(ID_BATTLE_DEAD, ANIM_DOWN_STAND, CharacterData is { IsJobDownstand: true });
    }

    public void LoadDodgeAnimation()
    {
        if (!IsBreakObj) LoadUnitAnimationAsync(ID_BATTLE_DODGE, ANIM_DODGE, CharacterData is { IsJobDodge: true });
    }

    public void LoadDamageAnimations()
    {
        if (IsBreakObj) return;
        LoadUnitAnimationAsync(ID_BATTLE_DAMAGE_NORMAL, ANIM_DAMAGE, CharacterData is { IsJobDamage: true });
        LoadUnitAnimationAsync(ID_BATTLE_DOWN, ANIM_DOWN, false);
    }

    public void LoadBigUnitBsAnimation()
    {
        LoadOnce(ID_BATTLE_BIGUNIT_BS_IDLE, ANIM_BATTLE_BIGUNIT_BS_IDLE, true);
        LoadOnce(ID_BATTLE_BIGUNIT_BS_DAMAGE, ANIM_BATTLE_BIGUNIT_BS_DAMAGE, true);
    }

    public void LoadTransformAnimation(SkillSequence? ss)
    {
        if (ss is null) return;
        if (ss.SkillAnimation.Name is { Length: > 0 } skill) LoadOnce(ID_BATTLE_TRANSFORM, skill + TRANSFORM_SKILL_NAME_SUB, false);
        if (ss.StartAnimation.Length > 0) LoadOnce(ID_BATTLE_PRE_TRANSFORM, ss.StartAnimation + TRANSFORM_SKILL_NAME_SUB, false);
    }

    public void UnloadBattleAnimations()
    {
        foreach (string id in BattleClips) UnloadAnimation(id);
    }

    public void LoadRunAnimation(string? animationName) => LoadRunAnimation(animationName, CharacterAnimationDir + animationName);

    public void LoadRunAnimation(string? animationName, string path)
    {
        if (!string.IsNullOrEmpty(animationName)) LoadAnimationAsync(ID_CUSTOMRUN + animationName, path);
    }

    public void UnloadRunAnimation(string animationName) => UnloadAnimation(ID_CUSTOMRUN + animationName);

    /// <summary>Runs in another way from now on; without a name as usual.</summary>
    public void SetRunAnimation(string? animationName)
    {
        string id = string.IsNullOrEmpty(animationName) ? ID_RUN : ID_CUSTOMRUN + animationName;
        if (id == mRunAnimation) return;
        bool runs = IsAnimationPlaying(mRunAnimation);
        if (runs) StopAnimation(mRunAnimation);
        mRunAnimation = id;
        if (runs) PlayAnimation(id, true);
    }

    private void LoadIdleAnimation()
    {
        if (Posture == PostureTypes.Combat) LoadUnitAnimationAsync(ID_IDLE, ANIM_IDLE_FIELD, true);
        else LoadUnitAnimationAsync(ID_IDLE, ANIM_IDLE_DEMO, false);
    }

    private void LoadMoveAnimations(CharacterDB.Job character)
    {
        LoadUnitAnimationAsync(ID_RUN, ANIM_RUN_FIELD, true);
        LoadUnitAnimationAsync(ID_STEP, ANIM_STEP, character.IsJobStep);
        LoadUnitAnimationAsync(ID_FALL_LOOP, ANIM_FALL_LOOP, character.IsJobFallloop);
        LoadUnitAnimationAsync(ID_CLIMBUP, ANIM_CLIMBUP, character.IsJobJumploop);
    }

    private void LoadOnce(string id, string animationName, bool addJobName)
    {
        if (FindAnimation(id) is null) LoadUnitAnimationAsync(id, animationName, addJobName);
    }
}
