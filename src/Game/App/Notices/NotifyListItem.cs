namespace VIDA;

/// <summary>One notice. Its lifetime is first the wait before it shows, then the time that is left to read it.</summary>
public class NotifyListItem : Component
{
    public Label Message;
    [NonSerialized] public float Lifetime;
    [NonSerialized] public float Height;
}
