namespace VIDA;

public partial class StatusCoefficientParam;
