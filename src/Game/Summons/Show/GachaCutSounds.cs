namespace VIDA;

/// <summary>Through it a cut has the show around it speak and play.</summary>
public class GachaCutSounds : Component
{
    private GachaVoice? Keeper => this.InParents<GachaVoice>();

    public void Play1() => Keeper?.Play1();

    public void Play2() => Keeper?.Play2();

    public void Play3() => Keeper?.Play3();

    public void PlayJingle() => this.InParents<GachaController>()?.PlayJINGLE0010();
}
