/*
 * Keeps three summoning switches that can be set only during construction.
 */
namespace VIDA;

[Wire]
public partial class GachaOptionData
{
    public bool IsSkipAnimation { get; }
    public bool IsAutoDisassemblyRare2 { get; }
    public bool IsAutoDisassemblyRare3 { get; }
}
