using System.Text;
using Vrn.Auth.Orvauth.Orvauth.API.Request;
using Vrn.Network;

namespace VIDA.Tests.Net;

public class WebApiTests : GameTest
{
    [Fact]
    public void Bodies_are_written_as_the_server_reads_them()
    {
        Assert.Equal("{\"ticket\":1}", WebAPI.GetRequestString(""));
        Assert.Equal("{\"ticket\":1,\"param\":{\"f\":1}}", WebAPI.GetRequestString(WebAPI.KeyValueToString("f", true)));
        Assert.Equal("{\"ticket\":1,\"param\":{\"ids\":[3]}}", WebAPI.GetRequestString(new Ids { ids = [3] }));
        Assert.EndsWith("\"helps\":[{\"fuid\":\"F\"}]}}", new ReqMultiSupportList(1, true, replaced: "F").body);
    }

    [Theory]
    [InlineData(BattleCore.QuestResult.Win, false, "{\"time\":0,\"result\":\"win\",\"beats\":[5],\"steals\":{\"items\":[1,2],\"golds\":[]},\"missions\":[1,0]}")]
    [InlineData(BattleCore.QuestResult.Pending, false, "{\"time\":0,\"result\":\"lose\",\"beats\":[5],\"steals\":{\"items\":[1,2],\"golds\":[]},\"missions\":[1,0]}")]
    [InlineData(BattleCore.QuestResult.Pending, true,
        "{\"time\":0,\"result\":\"retire\",\"beats\":[5],\"steals\":{\"items\":[1,2],\"golds\":[]},\"missions\":[1,0],\"token\":\"a\\/b\"}")]
    public void A_battle_that_goes_on_tells_how_it_stands(BattleCore.QuestResult result, bool multi, string expected)
    {
        GlobalVars.SelectedMultiPlayRoomName = "a/b";
        var record = new BattleCore.Record { result = result, drops = [5], item_steals = [1, 2], bonusCount = 2, bonusFlags = 1 };

        Assert.Equal("\"btlendparam\":" + expected, WebAPI.GetBtlEndParamString(record, multi));
    }

    [Fact]
    public void Account_texts_cannot_change_a_body()
    {
        var request = new ReqAuthEmailRegister("a@b", "p\"w,\\", "dev", "sec", "udid", _ => { });

        Assert.Equal("{\"ticket\":1,\"access_token\":\"\",\"email\":\"a@b\",\"password\":\"p\\\"w,\\\\\",\"disable_validation_email\":true," +
            "\"device_id\":\"dev\",\"secret_key\":\"sec\",\"udid\":\"udid\"}", request.body);
    }

    [Fact]
    public void The_account_service_gets_all_its_calls_in_one_envelope()
    {
        Check(new Register("s") { Idfv = "v", Idfa = "a" }, "'param':{'udid':'','secret_key':'s','idfv':'v','idfa':'a'}");
        Check(new AccessToken("s", "d") { Idfv = "v", Idfa = "a" }, "'param':{'secret_key':'s','device_id':'d','idfv':'v','idfa':'a','udid':''}");
        Check(new AccessTokenVerify(), "'param':{'udid':''}");
        Check(new AddDeviceWithEmailAddressAndPassword("a@b", "p,}") { Idfv = "v" }, "'email':'a@b','password':'p,}','idfv':'v','udid':''");
        Check(new Vrn.Auth.Orvauth.AndApp.API.Request.AccessToken("t"), "'param':{'andapp_idtoken':'t','udid':'','idfa':'','idfv':''}");

        static void Check<TRequest, TResponse>(Request<TRequest, TResponse> request, string parameters) where TRequest : Request<TRequest, TResponse> where TResponse : class
        {
            request.GetPayload();
            Assert.Equal(("{'ticket':'0','access_token':''," + parameters + "}").Replace('\'', '"'), Encoding.UTF8.GetString(request.UnencryptedPayload!));
        }
    }

    [Serializable]
    private sealed class Ids
    {
        public int[] ids = [];
    }
}
