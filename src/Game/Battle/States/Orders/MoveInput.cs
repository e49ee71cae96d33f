namespace VIDA;

/// <summary>Moves the acting unit's figure before its player gives an order.</summary>
public abstract class MoveInput
{
    public SceneBattle SceneOwner = null!;

    /// <summary>Told when the player points at somebody to strike.</summary>
    public TargetSelectEvent? OnAttackTargetSelect;

    public delegate void TargetSelectEvent(Unit unit);

    /// <summary>The figure is on its way: orders have to wait.</summary>
    public virtual bool IsBusy => false;

    /// <summary>Sends the figure to what lies at a point of the screen.</summary>
    public virtual void MoveUnit(Vector3 target_screen_pos)
    {
    }

    public virtual void Start()
    {
    }

    public virtual void End()
    {
    }

    /// <summary>Takes back where the figure has gone. False if it is still where the turn began.</summary>
    public virtual bool TakeBack() => false;

    public virtual void Reset()
    {
    }

    public virtual void Update()
    {
    }

    protected void SelectAttackTarget(Unit unit) => OnAttackTargetSelect?.Invoke(unit);
}
