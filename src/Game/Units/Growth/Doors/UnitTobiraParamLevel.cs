namespace VIDA;

/// <summary>One of the marks that count how wide a door is open.</summary>
public class UnitTobiraParamLevel : Component
{
    /// <summary>The level that it stands for, as players see it.</summary>
    public int OwnLevel;
    public GameObject OnGO, OffGO, UpGO;

    public void Refresh(int level) => LevelUp(level, level);

    /// <summary>Marks besides what an enhancement would add.</summary>
    public void LevelUp(int current, int target)
    {
        bool isReached = current >= OwnLevel, isComing = !isReached && target >= OwnLevel;
        OnGO.SetActive(isReached);
        UpGO.SetActive(false); // begins anew, so that all of them blink together
        UpGO.SetActive(isComing);
        OffGO.SetActive(!isReached && !isComing);
    }
}
