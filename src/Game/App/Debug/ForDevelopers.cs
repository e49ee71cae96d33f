namespace VIDA;

/// <summary>Hides its object from everybody but developers who asked for the log.</summary>
public class ForDevelopers : Component
{
    protected override void Awake() => GameObject.SetActive(LogMonitor.IsWanted);
}
