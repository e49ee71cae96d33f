namespace VIDA;

/// <summary>A piece of the show that comes in three colours.</summary>
public class GachaAnimationParts : Component
{
    public GameObject?[] LowObjects = [], MiddleObjects = [], HighObjects = [];
    public StateType SType;

    /// <summary>Which of two colours it takes, where the kiln changes its mind.</summary>
    public enum StateType : byte
    {
        None = 0,
        Before = 1,
        After = 2,
    }

    public StateType state => SType;

    public void Setup(int colour)
    {
        Reset();
        foreach (var part in colour switch { 1 => LowObjects, 2 => MiddleObjects, 3 => HighObjects, _ => [] }) GameUtility.SetGameObjectActive(part, true);
    }

    public void Reset()
    {
        foreach (var part in LowObjects.Concat(MiddleObjects).Concat(HighObjects)) GameUtility.SetGameObjectActive(part, false);
    }
}
