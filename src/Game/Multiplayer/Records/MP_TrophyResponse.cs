namespace VIDA;

[Wire]
public partial class MP_TrophyResponse : WebAPI.JSON_BaseResponse
{
    public JSON_TrophyResponse body;
}
