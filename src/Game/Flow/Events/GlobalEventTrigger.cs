namespace VIDA;

/// <summary>Lets a control raise a global event.</summary>
public class GlobalEventTrigger : Component
{
    public void Trigger(string eventName) => GlobalEvent.Invoke(eventName, GameObject);
}
