namespace VIDA;

/// <summary>A prize that waits to be opened, with the motions that do so: slowly or at once.</summary>
public sealed record BoxGachaDropIconParam(GachaDropData reward, string anim_trigger, string skip_trigger);
