/*
 * Holds one guild emblem with its image, its condition as type and value, and its period as dates,
 * where JSON_GuildEmblemParam has strings.
 */
namespace VIDA;

[Wire]
public partial class GuildEmblemParam
{
    public string Iname { get; private set; }
    public string Name { get; private set; }
    public int ConditionsType { get; private set; }
    public int ConditionsValue { get; private set; }
    public string Image { get; private set; }
    public DateTime StartAt { get; private set; }
    public DateTime EndAt { get; private set; }
}
