/*
 * Checks how MyGUID keeps the identity of a device across restarts, damaged files and new
 * registrations. Instances share nothing but the files, so each test saves through one and reads
 * through the next. Again plays the restart: it offers the device id "another", so a "device" that
 * comes back must have been stored.
 */
namespace VIDA.Tests.Net;

public class IdentityTests : GameTest
{
    [Fact]
    public void A_registered_identity_survives_restarts_and_the_device_id_even_a_reset()
    {
        var first = new MyGUID();
        first.Init(1, "device");
        string secret = first.secret_key!;
        // Before the server has issued anything there is no device_id, only a secret as long as a
        // GUID with hyphens.
        Assert.Equal((null, "device", 36), (first.device_id, first.udid, secret.Length));
        Assert.True(first.SaveAuth(1, secret, "issued", first.udid));

        var second = Again();
        Assert.Equal(("issued", secret, "device"), (second.device_id, second.secret_key, second.udid));

        // A reset drops the issued id and leads to a new secret, but the udid stays.
        second.ResetCache();
        var third = Again();
        Assert.Equal((null, "device"), (third.device_id, third.udid));
        Assert.NotEqual(secret, third.secret_key);
    }

    [Theory]
    [InlineData("gone")]
    [InlineData("empty")]
    [InlineData("a folder")]
    [InlineData("one wrong bit")]
    public void One_of_two_copies_is_enough_to_find_the_crew(string harm)
    {
        Again().SaveAuth(1, "secret", "issued", "device");
        string file = MyGUID.GetCacheFileName();
        byte[] bytes = File.ReadAllBytes(file);
        File.Delete(file);
        if (harm == "empty") File.WriteAllBytes(file, []);
        if (harm == "a folder") Directory.CreateDirectory(file);
        // The changed file still reads as an identity, so the intact copy appears as the one entry
        // in Others and has to be taken.
        if (harm == "one wrong bit") File.WriteAllBytes(file, [(byte)(bytes[0] ^ 1), .. bytes[1..]]);

        var found = Again();
        if (harm == "one wrong bit") found.Take(Assert.Single(found.Others)); // only the server can tell
        Assert.Equal(("issued", "secret"), (found.device_id, found.secret_key));
        Assert.Empty(found.Others);
        if (harm != "a folder")
        {
            // Writes the harmed copy anew, byte for byte as before. With a folder in its place
            // there is no file to compare.
            found.KeepBoth();
            Assert.Equal(bytes, File.ReadAllBytes(file));
        }

        // Saving has to work even while the folder still bars one copy.
        found.SaveAuth(1, "new secret", "other", "device");
        Assert.True(found.IsStored);
        Assert.Equal("other", Again().device_id);
    }

    /// <summary>The server may have begun a new game, and go back to the old one some day.</summary>
    [Fact]
    public void No_new_registration_hides_the_way_back_to_an_earlier_crew()
    {
        Again().SaveAuth(1, "a", "first", "device");
        Again().ResetCache();
        Assert.Equal(["first a"], Again().Others);
        Again().SaveAuth(1, "b", "second", "device");
        Again().SaveAuth(1, "c", "third", "device");

        var found = Again();
        Assert.Equal("third", found.device_id);
        // The newest comes first, each as its id, a space and its secret.
        Assert.Equal(["second b", "first a"], found.Others);
        // The identity taken leaves the list, and the one it replaces, third, goes to the front.
        // SaveAuth makes the choice last beyond a restart.
        found.Take("first a");
        found.SaveAuth(1, found.secret_key, found.device_id, "device");
        Assert.Equal(("first", "a"), (Again().device_id, Again().secret_key));
        Assert.Equal(["third c", "second b"], Again().Others);
    }

    private static MyGUID Again()
    {
        var store = new MyGUID();
        store.Init(1, "another");
        return store;
    }

    [Fact]
    public void Nothing_lies_on_disk_in_the_clear()
    {
        var store = new MyGUID();
        store.Init(1, "device");
        store.SaveAuth(1, "a-secret", "issued", "device");

        // Looking for "secret" finds the value "a-secret" as well as any field name that contains
        // the word.
        Assert.DoesNotContain("secret", File.ReadAllText(MyGUID.GetCacheFileName()));
    }
}
