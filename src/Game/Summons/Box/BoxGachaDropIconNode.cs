namespace VIDA;

/// <summary>One prize, which shows once its motion has opened it.</summary>
public class BoxGachaDropIconNode : Component
{
    public void Setup(GachaDropData reward) => DataSource.Bind(GameObject, reward);

    public void PlayAnim(string trigger) => this.Get<Animator>()!.SetTrigger(trigger);
}
