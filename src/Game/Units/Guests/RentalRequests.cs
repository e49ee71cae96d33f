/*
 * Builds three requests about a lent unit that differ in their path alone; each constructor passes
 * itself to UnitRentalParam.Fill, which sets the name, body, callback and compression method.
 */
namespace VIDA;

public partial class ReqUnitRentalExec : WebAPI
{
    public ReqUnitRentalExec(UnitRentalParam rental, Network.ResponseCallback response) => rental.Fill(this, "unit/rental/exec", response);
}

public partial class ReqUnitRentalAdd : WebAPI
{
    public ReqUnitRentalAdd(UnitRentalParam rental, Network.ResponseCallback response) => rental.Fill(this, "unit/rental/add", response);
}

public partial class ReqUnitRentalLeave : WebAPI
{
    public ReqUnitRentalLeave(UnitRentalParam rental, Network.ResponseCallback response) => rental.Fill(this, "unit/rental/leave", response);
}
