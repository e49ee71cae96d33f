namespace VIDA;

/// <summary>Shows the objects below it one after another, and goes when all of them have gone.</summary>
public class DelayStart : Component
{
    private const float ActivateInterval = 0.2f;

    private readonly List<GameObject> mChildren = [];
    private int mActivateIndex;
    private float mInterval;

    protected override void Start() => HideNewOnes();

    protected override void Update()
    {
        HideNewOnes();
        if (mActivateIndex < mChildren.Count)
        {
            mInterval -= Clock.Delta;
            if (mInterval > 0) return;
            GameUtility.SetGameObjectActive(mChildren[mActivateIndex++], true);
            mInterval = ActivateInterval;
        }
        else if (mChildren.TrueForAll(static child => !child))
        {
            Objects.Destroy(GameObject);
        }
    }

    private void HideNewOnes()
    {
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            var child = Transform.Child(i).GameObject;
            if (mChildren.Contains(child)) continue;
            child.SetActive(false);
            mChildren.Add(child);
        }
    }
}
