namespace VIDA;

// How the figure itself bears what ails its unit: it stands in another way, turns grey as a stone, or breaks.
public partial class TacticsUnitController
{
    private string mLoadedBadStatusAnimation = "";

    // The clip of the condition is there and belongs to it.
    private bool ShowsBadStatus => mSigns.BadStatus is { AnimationName.Length: > 0 } status &&
        status.AnimationName == mLoadedBadStatusAnimation && FindAnimation(ID_BADSTATUS) is not null;

    /// <summary>Shows no condition at all, as in close-ups.</summary>
    public void EnableDispOffBadStatus(bool is_disp_off)
    {
        mSigns.EnableDispOffBadStatus(is_disp_off);
        if (is_disp_off) mLoadedBadStatusAnimation = "";
        UpdateBadStatus();
    }

    public void UpdateBadStatus()
    {
        if (!mSigns.UpdateBadStatus()) return;
        if (mSigns.BadStatus is { AnimationName.Length: > 0 } status && mLoadedBadStatusAnimation.Length == 0)
        {
            if (FindAnimation(ID_BADSTATUS) is not null) ForgetBadStatusAnimation();
            LoadBadStatusAnimation(status.AnimationName);
        }
        SetMonochrome(mSigns.BadStatus?.Key == EUnitCondition.Stone);
    }

    public void attachBadStatusEffect(GameObject? go_effect, string? attach_target, bool is_use_cs)
    {
        if (!go_effect) return;
        var from = is_use_cs && mCharacterSettings ? mCharacterSettings!.Transform : Transform;
        var bone = string.IsNullOrEmpty(attach_target) ? null : GameUtility.findChildRecursively(from, attach_target);
        GameUtility.Reparent(go_effect!.Transform, bone ?? GetCharacterRoot());
        if (!IsVisible) SetVisible(false);
    }

    /// <summary>A thing that breaks looks as broken as it is.</summary>
    public void ReflectDispModel()
    {
        if (IsBreakObj && SetActivateUnitObject(mUnit!.GetMapBreakNowStage(mUnit.CurrentStatus.param.hp))) mSigns.ReattachBadStatus();
    }

    private void LoadBadStatusAnimation(string name)
    {
        bool ofJob = name switch
        {
            ANIM_GENKIDAMA => CharacterData is { IsJobFreeze: true },
            ANIM_GROGGY => CharacterData is { IsJobGroggy: true },
            _ => false,
        };
        LoadUnitAnimationAsync(ID_BADSTATUS, name, ofJob);
        mLoadedBadStatusAnimation = name;
    }

    private void ForgetBadStatusAnimation()
    {
        UnloadAnimation(ID_BADSTATUS);
        StopAnimation(ID_BADSTATUS);
        mLoadedBadStatusAnimation = "";
        PlayAnimation(ID_IDLE, true, 0.25f);
    }
}
