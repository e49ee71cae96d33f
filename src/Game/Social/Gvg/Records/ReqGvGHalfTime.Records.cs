/*
 * Gives the half-time reply its payload, an array of JSON_GvGHalfTime entries.
 */
namespace VIDA;

public partial class ReqGvGHalfTime
{
    public partial class Response
    {
        public JSON_GvGHalfTime[] half_times;
    }
}
