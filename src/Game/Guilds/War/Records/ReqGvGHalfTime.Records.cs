namespace VIDA;

public partial class ReqGvGHalfTime
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGHalfTime[] half_times;
    }
}
