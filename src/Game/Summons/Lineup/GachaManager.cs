using Jx;

namespace VIDA;

/// <summary>Keeps the player's summon options, and the counts that were last chosen for tickets and items.</summary>
public partial class GachaManager : MonoSingleton<GachaManager>
{
    public GachaOptionData OptionData { get; } = new();

    public int UseTicketNum { get; set; }

    public string? UseTicketIname { get; set; }

    public int ItemExecuteNum { get; set; }

    public void SetGachaOption(Json_GachaOption? json) => OptionData.Deserialize(json);
}
