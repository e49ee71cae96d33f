using System.Collections;

namespace VIDA;

/// <summary>A unit that one looks at: it stands there, and does its trick when asked.</summary>
public class UnitPreview : UnitController
{
    public const string ID_IDLE = "idle";
    public const string ID_ACTION = "action";
    private const float BlendTime = 0.1f;
    private const int AllChannels = 15;

    /// <summary>Set by whoever wants to see the trick, once.</summary>
    [NonSerialized] public bool PlayAction;
    [NonSerialized] public int DefaultLayer;

    private bool mPlayingAction;
    private bool mLoadThreadFlag;

    /// <summary>The figure is there but does not stand yet.</summary>
    public bool LoadThreadFlag => mLoadThreadFlag;

    /// <summary>The motion that is its trick.</summary>
    protected virtual string ActionID => ID_ACTION;

    /// <summary>What it does the rest of the time.</summary>
    protected virtual string IdleMotion => "unit_info_idle0";

    /// <summary>Seconds into that motion at which it begins.</summary>
    protected virtual float IdleStart => 0;

    public Transform? GetHeadPosition() => Rig is { } rig ? GameUtility.findChildRecursively(Transform, rig.Head) : null;

    public override void OnGenerateParticle(GameObject go) => SetMaterialsWriteColorMask(go, AllChannels);

    protected override void Start()
    {
        LoadEquipments = KeepUnitHidden = true;
        mLoadThreadFlag = false;
        base.Start();
        ResetAnimation();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ResetAnimation();
        if (!IsLoading) Stand(0);
    }

    protected override void PostSetup()
    {
        base.PostSetup();
        LoadUnitAnimationAsync(ID_IDLE, IdleMotion, addJobName: true);
        LoadUnitAnimationAsync(ID_ACTION, "unit_info_act0", addJobName: true);
        mLoadThreadFlag = true;
        StartTask(AsyncSetup());
        SetMaterialsWriteColorMask(GameObject, AllChannels);
    }

    protected override void Update()
    {
        base.Update();
        if (IsLoading) return;
        if (PlayAction)
        {
            PlayAction = false;
            PlayAnimation(ActionID, false, BlendTime);
            mPlayingAction = true;
        }
        else if (mPlayingAction && GetRemainingTime(ActionID) <= 0)
        {
            Stand(BlendTime);
        }
    }

    private void Stand(float blend)
    {
        PlayAnimation(ID_IDLE, true, blend, IdleStart);
        mPlayingAction = false;
    }

    private IEnumerator AsyncSetup()
    {
        while (IsLoading) yield return WaitFor.EndOfFrame;
        Stand(0);
        if (UnitObject is { } model) model.RequireComponent<CharacterLighting>();
        GameUtility.SetLayer(this, DefaultLayer, true);
        mLoadThreadFlag = false;
    }
}
