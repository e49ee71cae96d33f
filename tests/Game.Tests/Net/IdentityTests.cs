namespace VIDA.Tests.Net;

public class IdentityTests : GameTest
{
    [Fact]
    public void A_registered_identity_survives_restarts_and_the_device_id_even_a_reset()
    {
        var first = new MyGUID();
        first.Init(1, "device");
        string secret = first.secret_key!;
        Assert.Equal((null, "device", 36), (first.device_id, first.udid, secret.Length));
        Assert.True(first.SaveAuth(1, secret, "issued", first.udid));

        var second = Again();
        Assert.Equal(("issued", secret, "device"), (second.device_id, second.secret_key, second.udid));

        second.ResetCache();
        var third = Again();
        Assert.Equal((null, "device"), (third.device_id, third.udid));
        Assert.NotEqual(secret, third.secret_key);

        static MyGUID Again()
        {
            var store = new MyGUID();
            store.Init(1, "another");
            return store;
        }
    }

    [Fact]
    public void Nothing_lies_on_disk_in_the_clear()
    {
        var store = new MyGUID();
        store.Init(1, "device");
        store.SaveAuth(1, "a-secret", "issued", "device");

        Assert.DoesNotContain("secret", File.ReadAllText(MyGUID.GetCacheFileName()));
    }
}
