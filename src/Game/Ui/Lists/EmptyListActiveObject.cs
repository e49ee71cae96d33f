namespace VIDA;

/// <summary>Shows a notice while a list has nothing to show.</summary>
public class EmptyListActiveObject : Screen, IGameParameter
{
    public const int PIN_IN_REFRESH = 0, PIN_OUT_EXIT = 10;

    // Rows are there so long after the server's answer, and nobody reads before that there are none.
    private const float Patience = 0.3f;

    public Transform? TargetListParent;
    public GameObject? EmptyTextObject;
    public bool AlwaysCheck = true;

    private bool mNeedCheck;
    private float mEmptyFor;

    public void UpdateValue() => mNeedCheck = true;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_REFRESH) return;
        mNeedCheck = true;
        Fire(PIN_OUT_EXIT);
    }

    protected override void Awake()
    {
        TargetListParent = TargetListParent.OrNull() ?? Transform;
        if (!EmptyTextObject) DebugUtility.LogWarning("EmptyListActiveObject:EmptyTextObjectがnullはおかしい");
        GameUtility.SetGameObjectActive(EmptyTextObject, false);
    }

    protected override void LateUpdate()
    {
        if (!AlwaysCheck && !mNeedCheck) return;
        mNeedCheck = false;
        if (!TargetListParent) return;
        bool isEmpty = IsEmpty(TargetListParent!);
        if (!isEmpty) mEmptyFor = 0;
        else if (!Network.IsConnecting) mEmptyFor += Clock.UnscaledDelta;
        GameUtility.SetGameObjectActive(EmptyTextObject, isEmpty && (!AlwaysCheck || mEmptyFor > Patience));
    }

    private static bool IsEmpty(Transform list)
    {
        for (int i = 0; i < list.ChildCount; i++)
            if (list.Child(i) is { GameObject.Active: true } child && child.LocalScale != Vector3.Zero) return false;
        return true;
    }
}
