namespace VIDA;

public partial class ElementParam;
