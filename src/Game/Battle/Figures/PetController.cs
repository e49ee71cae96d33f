using System.Collections;

namespace VIDA;

/// <summary>A small companion that stands beside its unit.</summary>
public class PetController : AnimationPlayer
{
    public const string PetPath = "Pets/";
    public const string PetAnimationPath = "CHM/";
    public const string ID_IDLE = "IDLE";
    public const string ID_RUN = "RUN";

    public string PetID;
    public GameObject? Owner;

    private GameObject? mTarget;
    private bool mLoading;

    public override bool IsLoading => base.IsLoading || mLoading;

    protected override void Start()
    {
        base.Start();
        StartTask(AsyncSetup());
    }

    private IEnumerator AsyncSetup()
    {
        mLoading = true;
        var request = GameUtility.LoadResourceAsyncChecked<GameObject>(PetPath + PetID);
        while (request is { isDone: false }) yield return null;
        if (request?.asset is GameObject template)
        {
            mTarget = Objects.Copy(template, Transform);
            SetAnimationComponent(mTarget.RequireComponent<ClipPlayer>());
            LoadAnimationAsync(ID_IDLE, PetAnimationPath + PetID + "_idle0");
            LoadAnimationAsync(ID_RUN, PetAnimationPath + PetID + "_runfield0");
            while (LoadingAnimationCount > 0) yield return WaitFor.EndOfFrame;
            PlayAnimation(ID_IDLE, true);
        }
        mLoading = false;
    }
}
