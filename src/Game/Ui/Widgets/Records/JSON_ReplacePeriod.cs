/*
 * Carries one period, whose three texts ReplacePeriod.Deserialize copies unchanged.
 */
namespace VIDA;

[Wire]
public partial class JSON_ReplacePeriod
{
    public string sprite_name;
    public string begin_at;
    public string end_at;
}
