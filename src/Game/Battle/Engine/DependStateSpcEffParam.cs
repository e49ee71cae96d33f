namespace VIDA;

public partial class DependStateSpcEffParam
{
}
