namespace VIDA;

public partial class FilterConceptCardParam
{
}
