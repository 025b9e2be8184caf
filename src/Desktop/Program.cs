Console.WriteLine("Fivelane");
