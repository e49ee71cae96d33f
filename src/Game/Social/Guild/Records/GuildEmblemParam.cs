/*
 * Describes a guild emblem with its condition, image and period, through properties that cannot be
 * set after construction.
 */
namespace VIDA;

[Wire]
public partial class GuildEmblemParam
{
    public string Iname { get; }
    public string Name { get; }
    public int ConditionsType { get; }
    public int ConditionsValue { get; }
    public string Image { get; }
    public DateTime StartAt { get; }
    public DateTime EndAt { get; }
}
