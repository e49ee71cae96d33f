/*
 * Carries the three summon switches as ints, as the server answers.
 */
namespace VIDA;

[Wire]
public partial class Json_GachaOption
{
    public int is_skip_animation;
    public int auto_disassembly_rare2;
    public int auto_disassembly_rare3;
}
