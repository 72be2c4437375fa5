import './auth';
import './fund';
import './notification';
import './registration';
import './startUp';
import './user';
